import type { EPGListener } from './handlers';
import { pubnubChannels } from './pubnubChannels';
import { WebSocketManager } from './WebSocketManager';

export interface GuideChannelMember {
  setListener(listener: EPGListener): void;
  leave(): void;
}

const members = new Set<{ listener?: EPGListener }>();

/** The channel has a single listener, so the newest member's applies. */
const getContext: EPGListener = () =>
  [...members]
    .reverse()
    .find(({ listener }) => listener)
    ?.listener?.() ?? {};

/** Subscribes to now-playing messages, which rows and players share. The last to leave unsubscribes. */
export function joinGuideChannel(listener?: EPGListener): GuideChannelMember {
  if (members.size === 0) {
    WebSocketManager.addEventListener(pubnubChannels.epg(), getContext);
    WebSocketManager.subscribeToChannels(pubnubChannels.epgWithHandlers());
  }
  const member = { listener };
  members.add(member);
  return {
    setListener(next) {
      member.listener = next;
    },
    leave() {
      if (!members.delete(member) || members.size > 0) return;
      WebSocketManager.removeEventListener(pubnubChannels.epg());
      WebSocketManager.unsubscribeFromChannels(pubnubChannels.epgWithHandlers());
    },
  };
}
