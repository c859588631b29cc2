import { type ReactElement, useState } from 'react';
import type { ContentId } from '#/content/types';
import { filterOverlayPlugins } from '#/plugins/filterPlugins';
import { normalisePlugins } from '#/plugins/normalisePlugin';
import { PluginBoundary } from '#/plugins/PluginBoundary';
import { PluginManager } from '#/plugins/PluginManager';
import type { PluginRecord } from '#/plugins/types';

interface Video {
  id?: ContentId;
  isLive: boolean;
  plugins?: PluginRecord[];
}

/** The video's plugins, followed by the betting overlay for a live event. */
function renderOverlays({ id, isLive, plugins }: Video): ReactElement[] {
  const shown = PluginManager.isEnabled() ? filterOverlayPlugins(normalisePlugins(plugins)) : [];
  return [
    ...shown.map(plugin => PluginManager.getPlugin({ plugin, customId: id, videoId: id, isLive })),
    PluginManager.getPlugin({ videoId: id, isLive }),
  ].flatMap(({ component: Overlay, props: { key = 'betting', ...props } = {} }) =>
    Overlay ? (
      <PluginBoundary isOverlay key={`${id}/${key}`}>
        <Overlay {...props} />
      </PluginBoundary>
    ) : (
      []
    ),
  );
}

/** Overlays for the full-screen video; built once per video, as soon as its plugins are known. */
export function usePluginOverlays(video: Video): ReactElement[] {
  const [made, setMade] = useState(() => ({ video, overlays: renderOverlays(video) }));
  if (made.video.id === video.id && (made.video.plugins || !video.plugins)) return made.overlays;
  const next = { video, overlays: renderOverlays(video) };
  setMade(next);
  return next.overlays;
}
