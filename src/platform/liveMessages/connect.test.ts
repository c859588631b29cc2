import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import PubNub from 'pubnub';
import { clearTimeoutsAfterEach } from '#/testing/clearTimeoutsAfterEach';
import { waitUntil } from '#/testing/waitUntil';
import { connect, type LiveConnection } from './connect';

/** Mock server: stores published messages and replays them to clients that are behind. */
const published: { channel: string; payload: unknown }[] = [];
const subscriptions: string[] = [];
let isDown = false;
let openRequests = 0;
let server: Server;
let origin: string;
let connection: LiveConnection | undefined;

beforeAll(async () => {
  server = createServer((request, response) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost');
    const [, , , key, channels = ''] = pathname.split('/');
    subscriptions.push(`${key} ${decodeURIComponent(channels)}`);
    if (isDown) {
      request.socket.destroy();
      return;
    }
    openRequests += 1;
    response.on('close', () => {
      openRequests -= 1;
    });
    const seen = Number(searchParams.get('tt')) - 1;
    const respond = () => {
      const messages = seen < 0 ? [] : published.slice(seen);
      if (seen >= 0 && !messages.length && !response.closed) {
        setTimeout(respond, 10);
        return;
      }
      response.setHeader('content-type', 'application/json');
      response.end(
        JSON.stringify({
          t: { t: String(published.length + 1), r: 1 },
          m: messages.map(({ channel, payload }, index) => ({
            a: '1',
            f: 0,
            p: { t: String(seen + index + 2), r: 1 },
            k: key,
            c: channel,
            d: payload,
          })),
        }),
      );
    };
    respond();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  origin = `http://127.0.0.1:${port}`;
});

// The SDK's HTTP client starts its timeout even for a request that is already aborted.
clearTimeoutsAfterEach();

afterAll(() => {
  connection?.listenTo([]);
  server.closeAllConnections();
  server.close();
});

test('delivers messages, including those published while disconnected', async () => {
  const received: unknown[] = [];
  const onConnected = jest.fn();
  const receive = (channel: string, message: unknown) => received.push([channel, message]);
  connection = connect(PubNub, { origin, subscribeKey: 'sub-c-key' }, receive, onConnected);
  connection.listenTo(['events_live', 'events_not_live']);
  await waitUntil(() => subscriptions.length > 1);
  expect(subscriptions[0]).toBe('sub-c-key events_live,events_not_live');

  published.push({ channel: 'events_live', payload: { id: 7, live: true } });
  await waitUntil(() => received.length === 1);

  connection.disconnect();
  isDown = true;
  published.push({ channel: 'events_not_live', payload: { id: 7, live: false } });
  await waitUntil(() => openRequests === 0);
  // The first attempt is aborted before any response.
  connection.reconnect();
  connection.disconnect();
  isDown = false;
  connection.reconnect();
  await waitUntil(() => received.length === 2);
  expect(received).toEqual([
    ['events_live', { id: 7, live: true }],
    ['events_not_live', { id: 7, live: false }],
  ]);
  expect(onConnected).toHaveBeenCalledTimes(2);
});

it('spreads the phones that return after an outage over half a minute', () => {
  jest.useFakeTimers();
  const reconnect = jest.fn();
  const listeners: { status(event: { category: string }): void }[] = [];
  const client = { addListener: listeners.push.bind(listeners), disconnect() {}, reconnect };
  const MockPubNub = Object.assign(
    function open() {
      return client;
    },
    { generateUUID: () => 'id' },
  ) as unknown as typeof PubNub;
  const random = jest.spyOn(Math, 'random');
  for (const value of [0, 0.5, 0.99]) {
    random.mockReturnValue(value);
    connect(MockPubNub, { origin, subscribeKey: 'sub-c-key' }, jest.fn());
    listeners.at(-1)?.status({ category: 'PNDisconnectedUnexpectedlyCategory' });
  }
  const counts = [14, 1, 15, 14, 1].map(seconds => {
    jest.advanceTimersByTime(seconds * 1000);
    return reconnect.mock.calls.length;
  });
  expect(counts).toEqual([0, 1, 2, 2, 3]);
  jest.useRealTimers();
});
