import type { ContentId } from '#/content/types';
import type { EPGListener, LiveEventListener } from '#/live/handlers';
import { pubnubChannels } from '#/live/pubnubChannels';
import { WebSocketManager } from '#/live/WebSocketManager';

const getEventChannels = () => Object.keys(pubnubChannels.liveWithHandlers());

/**
 * Subscribes to real-time messages for the event being watched, so that they update its content
 * record.
 */
export class LiveEventSubscription {
  /**
   * A channel has only one listener. When one player replaces another (such as an embedded one),
   * the new one may start before the old one stops.
   */
  private static listening: LiveEventSubscription | undefined;
  /** Whether the EPG channel was subscribed to only for players. */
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
