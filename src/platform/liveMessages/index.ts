import { whenIdle } from '#/platform/idle/whenIdle';
import { settings } from '#/platform/settings';
import { connect, type LiveConnection, type ReceiveMessage } from './connect';

export type { LiveConnection, ReceiveMessage } from './connect';

/** Loads the client SDK lazily, on first use. */
export async function openLiveConnection(
  subscribeKey: string,
  receive: ReceiveMessage,
  onConnected?: () => void,
): Promise<LiveConnection> {
  // Subscribing isn't urgent, so wait until idle.
  await new Promise<void>(whenIdle);
  const { default: PubNub } = await import('pubnub');
  return connect(
    PubNub,
    { origin: settings.liveMessages.origin, subscribeKey },
    receive,
    onConnected,
  );
}
