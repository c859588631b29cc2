import type { ContentId } from '#/content/types';
import type { EPGListener, LiveEventListener } from '#/live/handlers';
import { pubnubChannels } from '#/live/pubnubChannels';
import { WebSocketManager } from '#/live/WebSocketManager';

const getEventChannels = () => Object.keys(pubnubChannels.liveWithHandlers());

/** Tells the live messages which event is being watched, so that they change its record. */
export class LiveEventSubscription {
  /**
   * A channel has one listener. Where one player takes over from another, such as that of a page, the
   * new one may begin before the old one ends.
   */
  private static listening: LiveEventSubscription | undefined;
  /** The guide's channel is subscribed for players alone. */
  private static isGuideOurs = false;

  start(eventId: ContentId): void {
    LiveEventSubscription.listening = this;
    const isWatched: LiveEventListener = id => String(id) === String(eventId);
    WebSocketManager.addEventListeners(getEventChannels(), isWatched);
    if (WebSocketManager.isSubscribedToChannel(pubnubChannels.epg())) return;
    WebSocketManager.subscribeToChannels(pubnubChannels.epgWithHandlers());
    LiveEventSubscription.isGuideOurs = true;
  }

  followGuide(listener: EPGListener): void {
    if (LiveEventSubscription.listening !== this) return;
    WebSocketManager.addEventListener(pubnubChannels.epg(), listener);
  }

  stop(): void {
    if (LiveEventSubscription.listening !== this) return;
    LiveEventSubscription.listening = undefined;
    WebSocketManager.removeEventListeners([...getEventChannels(), pubnubChannels.epg()]);
    if (!LiveEventSubscription.isGuideOurs) return;
    LiveEventSubscription.isGuideOurs = false;
    WebSocketManager.unsubscribeFromChannels(pubnubChannels.epgWithHandlers());
  }
}
