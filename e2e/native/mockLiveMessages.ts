import type { LiveConnection, ReceiveMessage } from '#/platform/liveMessages';
import type { Broker } from '../../mock-server/live/Broker';

const POLL_INTERVAL = 100;

/** Reads the mock server's broker directly: a long poll would keep the app from ever being idle. */
export async function openLiveConnection(
  _subscribeKey: string,
  receive: ReceiveMessage,
): Promise<LiveConnection> {
  const { mockBroker: broker } = globalThis as unknown as { mockBroker: Broker };
  let channels: string[] = [];
  let timetoken = broker.nextTimetoken();
  setInterval(() => {
    const messages = broker.read(channels, timetoken);
    timetoken = broker.nextTimetoken();
    // Copied, because the payloads were created outside Jest's sandbox.
    for (const { c: channel, d: payload } of messages) {
      receive(channel, JSON.parse(JSON.stringify(payload)));
    }
  }, POLL_INTERVAL);
  return {
    listenTo(wanted) {
      channels = wanted;
    },
    disconnect() {},
    reconnect() {},
  };
}
