import type { ContentId } from '#/content/types';
import type { EPGListener, LiveEventListener } from '#/live/handlers';
import { type GuideChannelMember, joinGuideChannel } from '#/live/joinGuideChannel';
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
  private guide: GuideChannelMember | undefined;

  start(eventId: ContentId): void {
    LiveEventSubscription.listening = this;
    const isWatched: LiveEventListener = id => String(id) === String(eventId);
    WebSocketManager.addEventListeners(getEventChannels(), isWatched);
    this.guide ??= joinGuideChannel();
  }

  setGuideListener(listener: EPGListener): void {
    this.guide?.setListener(listener);
  }

  stop(): void {
    this.guide?.leave();
    this.guide = undefined;
    if (LiveEventSubscription.listening !== this) return;
    LiveEventSubscription.listening = undefined;
    WebSocketManager.removeEventListeners(getEventChannels());
  }
}
