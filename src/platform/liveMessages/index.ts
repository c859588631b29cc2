import { afterFirstScreen } from '#/platform/idle/firstScreen';
import { settings } from '#/platform/settings';
import { connect, type LiveConnection, type ReceiveMessage } from './connect';

export type { LiveConnection, ReceiveMessage } from './connect';

/** Loads the client SDK lazily, on first use. */
export async function openLiveConnection(
  subscribeKey: string,
  receive: ReceiveMessage,
  onConnected?: () => void,
): Promise<LiveConnection> {
  await afterFirstScreen();
  const { default: PubNub } = await import('pubnub');
  return connect(
    PubNub,
    { origin: settings.liveMessages.origin, subscribeKey },
    receive,
    onConnected,
  );
}
