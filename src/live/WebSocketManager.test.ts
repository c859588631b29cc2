import { openLiveConnection, type ReceiveMessage } from '#/platform/liveMessages';
import { flushPromises } from '#/testing/flushPromises';
import { Subscriber } from './Subscriber';
import { WebSocketManager } from './WebSocketManager';

jest.mock('#/platform/liveMessages', () => ({ openLiveConnection: jest.fn() }));

const open = jest.mocked(openLiveConnection);

function mockLiveService() {
  const connection = { listenTo: jest.fn(), disconnect: jest.fn(), reconnect: jest.fn() };
  const service = { ...connection, send: jest.fn() as jest.Mock<void, Parameters<ReceiveMessage>> };
  open.mockImplementation(async (_key, receive) => {
    service.send.mockImplementation(receive);
    return connection;
  });
  return service;
}

beforeEach(() => open.mockReset());

describe('the shared connection', () => {
  const dispatch = jest.fn();
  const handler = jest.fn();
  const listener = () => true;

  test('does nothing before setup', () => {
    WebSocketManager.subscribeToChannels({ a: { handler } });
    WebSocketManager.disconnect();
    WebSocketManager.reconnect();
    expect(WebSocketManager.isSubscribedToChannel('a')).toBe(false);
  });

  test('passes messages to the channel handler with the current listener', async () => {
    const service = mockLiveService();
    WebSocketManager.setup({ pubnubConfig: { subscribeKey: 'key' }, dispatch });
    expect(open).not.toHaveBeenCalled();

    WebSocketManager.subscribeToChannels({ a: { handler }, b: { handler } });
    await flushPromises();
    expect(open).toHaveBeenCalledTimes(1);
    expect(service.listenTo).toHaveBeenLastCalledWith(['a', 'b']);

    service.send('a', { id: 1 });
    WebSocketManager.addEventListeners(['a'], listener);
    service.send('a', { id: 2 });
    WebSocketManager.removeEventListeners(['a']);
    service.send('unknown', { id: 3 });
    expect(handler.mock.calls).toEqual([
      [{ message: { id: 1 } }, dispatch, undefined],
      [{ message: { id: 2 } }, dispatch, listener],
    ]);

    WebSocketManager.unsubscribeFromChannels({ a: { handler } });
    expect(WebSocketManager.isSubscribedToChannel('a')).toBe(false);
    expect(WebSocketManager.isSubscribedToChannel('b')).toBe(true);
    await flushPromises();
    expect(service.listenTo).toHaveBeenLastCalledWith(['b']);
  });

  test('keeps delivering after a handler throws', async () => {
    const service = mockLiveService();
    const subscriber = new Subscriber({ pubnubConfig: { subscribeKey: 'key' } });
    const received = jest.fn().mockImplementationOnce(() => {
      throw new Error('broken');
    });
    subscriber.subscribe({ channel: 'a', handler: received });
    await flushPromises();
    service.send('a', 'first');
    service.send('a', 'second');
    expect(received).toHaveBeenLastCalledWith({ message: 'second' });
  });
});

test('retries a client that failed to load when the app returns to the foreground', async () => {
  open.mockRejectedValueOnce(new Error('offline'));
  const subscriber = new Subscriber({ pubnubConfig: { subscribeKey: 'key' } });
  subscriber.subscribe({ channel: 'a', handler: jest.fn() });
  await flushPromises();
  const service = mockLiveService();
  subscriber.manager.pubnub.reconnect();
  await flushPromises();
  expect(service.listenTo).toHaveBeenCalledWith(['a']);
});
