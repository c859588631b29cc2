import { type ReactElement, useState } from 'react';
import { lateImports } from '#/base/lateImports';
import type { ContentId } from '#/content/types';
import type { PluginOverlay, PluginRecord } from '#/plugins/types';

interface Video {
  id?: ContentId;
  isLive: boolean;
  plugins?: PluginRecord[];
}

function drawOverlay({ component: Overlay, props = {} }: PluginOverlay, index: number) {
  const { key = String(index), ...inputs } = props;
  return Overlay ? [<Overlay key={key} {...inputs} />] : [];
}

/** The video's plugins, and after them the bets on a live event. */
function drawOverlays({ id, isLive, plugins }: Video): ReactElement[] {
  const { plugins: services } = lateImports;
  if (!services) return [];
  const { PluginManager, filterOverlayPlugins, normalisePlugins } = services;
  const shown = PluginManager.isEnabled() ? filterOverlayPlugins(normalisePlugins(plugins)) : [];
  return [
    ...shown.map(plugin => PluginManager.getPlugin({ plugin, customId: id, videoId: id, isLive })),
    PluginManager.getPlugin({ videoId: id, isLive }),
  ].flatMap(drawOverlay);
}

/**
 * What lies over the full-screen picture. A player that is made for one video keeps the first list;
 * one that waits for its videos makes a list for each, as soon as it knows the video's plugins.
 */
export function usePluginOverlays(video: Video): ReactElement[] {
  const [isMadeForOne] = useState(video.id !== undefined);
  const [made, setMade] = useState(() => ({ video, overlays: drawOverlays(video) }));
  const isSame = made.video.id === video.id && (made.video.plugins || !video.plugins);
  if (isMadeForOne || isSame) return made.overlays;
  const next = { video, overlays: drawOverlays(video) };
  setMade(next);
  return next.overlays;
}
