import type { ContentItem } from '#/content/types';
import { findChannel } from '../guide/channels';
import { presentChannelEvent } from '../guide/presentChannel';
import { getTourPlugins, getVideoPlugins } from '../plugins/samplePlugins';
import type { CatalogView } from './CatalogView';

/** Finds a live event or video, serialized for the caller. */
export function findContent(
  catalog: CatalogView,
  isEvent: boolean,
  id: number,
): ContentItem | undefined {
  const { backend, caller, catalogue, now } = catalog;
  if (!isEvent) {
    const video = catalogue.getVideo(id);
    return video && { ...catalog.video(video).present(), plugins: getVideoPlugins(caller, video) };
  }
  const channel = findChannel(id);
  if (channel) return presentChannelEvent(channel, caller, catalogue, now);
  const show = backend.events.find(id);
  const plugins = show?.kind === 'TOUR' ? getTourPlugins(caller, show) : undefined;
  return show && { ...catalog.show(show).present(), plugins };
}
