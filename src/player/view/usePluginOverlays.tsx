import { type ReactElement, useState } from 'react';
import { lateImports } from '#/base/lateImports';
import type { ContentId } from '#/content/types';
import type { PluginOverlay, PluginRecord } from '#/plugins/types';

interface Video {
  id?: ContentId;
  isLive: boolean;
  plugins?: PluginRecord[];
}

function renderOverlay(
  { component: Overlay, props: overlayProps = {} }: PluginOverlay,
  index: number,
) {
  const { key = String(index), ...props } = overlayProps;
  return Overlay ? [<Overlay key={key} {...props} />] : [];
}

/** The video's plugins, followed by the betting overlay for a live event. */
function renderOverlays({ id, isLive, plugins }: Video): ReactElement[] {
  const { plugins: services } = lateImports;
  if (!services) return [];
  const { PluginManager, filterOverlayPlugins, normalisePlugins } = services;
  const shown = PluginManager.isEnabled() ? filterOverlayPlugins(normalisePlugins(plugins)) : [];
  return [
    ...shown.map(plugin => PluginManager.getPlugin({ plugin, customId: id, videoId: id, isLive })),
    PluginManager.getPlugin({ videoId: id, isLive }),
  ].flatMap(renderOverlay);
}

/**
 * Overlays for the full-screen video. A player mounted with a video keeps its first list; one
 * mounted without builds a list for each video as soon as its plugins are known.
 */
export function usePluginOverlays(video: Video): ReactElement[] {
  const [isMadeForOne] = useState(video.id !== undefined);
  const [made, setMade] = useState(() => ({ video, overlays: renderOverlays(video) }));
  const isSame = made.video.id === video.id && (made.video.plugins || !video.plugins);
  if (isMadeForOne || isSame) return made.overlays;
  const next = { video, overlays: renderOverlays(video) };
  setMade(next);
  return next.overlays;
}
