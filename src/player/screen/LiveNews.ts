import type { ContentId } from '#/content/types';
import type { EPGListener, LiveEventListener } from '#/live/handlers';
import { pubnubChannels } from '#/live/pubnubChannels';
import { WebSocketManager } from '#/live/WebSocketManager';

const getEventChannels = () => Object.keys(pubnubChannels.liveWithHandlers());

/** Tells the live messages which event is being watched, so that they change its record. */
export class LiveNews {
  /**
   * A channel has one listener. Where one player takes over from another, such as that of a page, the
   * new one may begin before the old one ends.
   */
  private static listening: LiveNews | undefined;
  /** The guide's channel is subscribed for players alone. */
  private static isGuideOurs = false;

  start(eventId: ContentId): void {
    LiveNews.listening = this;
    const isWatched: LiveEventListener = id => String(id) === String(eventId);
    WebSocketManager.addEventListeners(getEventChannels(), isWatched);
    if (WebSocketManager.isSubscribedToChannel(pubnubChannels.epg())) return;
    WebSocketManager.subscribeToChannels(pubnubChannels.epgWithHandlers());
    LiveNews.isGuideOurs = true;
  }

  followGuide(listener: EPGListener): void {
    if (LiveNews.listening !== this) return;
    WebSocketManager.addEventListener(pubnubChannels.epg(), listener);
  }

  stop(): void {
    if (LiveNews.listening !== this) return;
    LiveNews.listening = undefined;
    WebSocketManager.removeEventListeners([...getEventChannels(), pubnubChannels.epg()]);
    if (!LiveNews.isGuideOurs) return;
    LiveNews.isGuideOurs = false;
    WebSocketManager.unsubscribeFromChannels(pubnubChannels.epgWithHandlers());
  }
}
