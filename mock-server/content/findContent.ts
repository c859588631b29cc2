import type { ContentItem } from '#/content/types';
import { findChannel } from '../guide/channels';
import { presentChannelEvent } from '../guide/presentChannel';
import type { Shelf } from './Shelf';

/** One event or video, as the caller may see it. */
export function findContent(shelf: Shelf, isEvent: boolean, id: number): ContentItem | undefined {
  const { backend, caller, catalogue, now } = shelf;
  if (!isEvent) {
    const video = catalogue.getVideo(id);
    return video && shelf.video(video).present();
  }
  const channel = findChannel(id);
  if (channel) return presentChannelEvent(channel, caller, catalogue, now);
  const show = backend.events.find(id);
  return show && shelf.show(show).present();
}
