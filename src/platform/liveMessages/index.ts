import { settings } from '#/platform/settings';
import { connect, type LiveConnection, type ReceiveMessage } from './connect';

export type { LiveConnection, ReceiveMessage } from './connect';

/** Loads the service's client only when somebody listens. */
export async function openLiveConnection(
  subscribeKey: string,
  receive: ReceiveMessage,
): Promise<LiveConnection> {
  const { default: PubNub } = await import('pubnub');
  return connect(PubNub, { origin: settings.liveMessages.origin, subscribeKey }, receive);
}
