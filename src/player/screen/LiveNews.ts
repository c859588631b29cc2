import type { ContentId } from '#/content/types';
import type { EPGListener, LiveEventListener } from '#/live/handlers';
import { pubnubChannels } from '#/live/pubnubChannels';
import { WebSocketManager } from '#/live/WebSocketManager';

const getEventChannels = () => Object.keys(pubnubChannels.liveWithHandlers());

/** Tells the live messages which event is being watched, so that they change its record. */
export class LiveNews {
  /** The guide's channel is subscribed for this player alone. */
  private isGuideOurs = false;

  start(eventId: ContentId): void {
    const isWatched: LiveEventListener = id => String(id) === String(eventId);
    WebSocketManager.addEventListeners(getEventChannels(), isWatched);
    if (WebSocketManager.isSubscribedToChannel(pubnubChannels.epg())) return;
    WebSocketManager.subscribeToChannels(pubnubChannels.epgWithHandlers());
    this.isGuideOurs = true;
  }

  followGuide(listener: EPGListener): void {
    WebSocketManager.addEventListener(pubnubChannels.epg(), listener);
  }

  stop(): void {
    WebSocketManager.removeEventListeners([...getEventChannels(), pubnubChannels.epg()]);
    if (!this.isGuideOurs) return;
    this.isGuideOurs = false;
    WebSocketManager.unsubscribeFromChannels(pubnubChannels.epgWithHandlers());
  }
}
