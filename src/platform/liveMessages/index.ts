import { settings } from '#/platform/settings';
import { connect, type LiveConnection, type ReceiveMessage } from './connect';
import { waitToConnect } from './waitToConnect';

export type { LiveConnection, ReceiveMessage } from './connect';

/** Loads the client SDK lazily, on first use. */
export async function openLiveConnection(
  subscribeKey: string,
  receive: ReceiveMessage,
  onConnected?: () => void,
): Promise<LiveConnection> {
  await waitToConnect();
  const { default: PubNub } = await import('pubnub');
  return connect(
    PubNub,
    { origin: settings.liveMessages.origin, subscribeKey },
    receive,
    onConnected,
  );
}
