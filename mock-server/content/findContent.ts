import type { ContentItem } from '#/content/types';
import { findChannel } from '../guide/channels';
import { presentChannelEvent } from '../guide/presentChannel';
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
    return video && catalog.video(video).present();
  }
  const channel = findChannel(id);
  if (channel) return presentChannelEvent(channel, caller, catalogue, now);
  const show = backend.events.find(id);
  return show && catalog.show(show).present();
}
