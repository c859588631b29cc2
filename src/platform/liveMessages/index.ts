import { whenIdle } from '#/platform/idle/whenIdle';
import { settings } from '#/platform/settings';
import { connect, type LiveConnection, type ReceiveMessage } from './connect';

export type { LiveConnection, ReceiveMessage } from './connect';

/** Loads the service's client only when somebody listens. */
export async function openLiveConnection(
  subscribeKey: string,
  receive: ReceiveMessage,
): Promise<LiveConnection> {
  // Nobody waits for a message that hasn't been sent yet.
  await new Promise<void>(whenIdle);
  const { default: PubNub } = await import('pubnub');
  return connect(PubNub, { origin: settings.liveMessages.origin, subscribeKey }, receive);
}
