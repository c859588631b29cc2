import { openLiveConnection, type ReceiveMessage } from '#/platform/liveMessages';
import { onEPGMessageReceived, onLiveMessageReceived } from './handlers';
import { getPubnubChannelName, pubnubChannels } from './pubnubChannels';
import { Subscriber } from './Subscriber';
import { WebSocketManager } from './WebSocketManager';

jest.mock('#/platform/liveMessages', () => ({ openLiveConnection: jest.fn() }));

const open = jest.mocked(openLiveConnection);
const settle = () => new Promise(resolve => setImmediate(resolve));

function playService() {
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

  test('does nothing before its set-up', () => {
    WebSocketManager.subscribeToChannels({ a: { handler } });
    WebSocketManager.disconnect();
    WebSocketManager.reconnect();
    expect(WebSocketManager.isSubscribedToChannel('a')).toBe(false);
  });

  test('hands messages to the handler of their channel, with the listener of the moment', async () => {
    const service = playService();
    WebSocketManager.setup({ pubnubConfig: { subscribeKey: 'key' }, dispatch });
    expect(open).not.toHaveBeenCalled();

    WebSocketManager.subscribeToChannels({ a: { handler }, b: { handler } });
    await settle();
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
    await settle();
    expect(service.listenTo).toHaveBeenLastCalledWith(['b']);
  });

  test('delivers on after a handler failed', async () => {
    const service = playService();
    const subscriber = new Subscriber({ pubnubConfig: { subscribeKey: 'key' } });
    const received = jest.fn().mockImplementationOnce(() => {
      throw new Error('broken');
    });
    subscriber.subscribe({ channel: 'a', handler: received });
    await settle();
    service.send('a', 'first');
    service.send('a', 'second');
    expect(received).toHaveBeenLastCalledWith({ message: 'second' });
  });
});

test('a client that could not be loaded is tried again on the way back to the foreground', async () => {
  open.mockRejectedValueOnce(new Error('offline'));
  const subscriber = new Subscriber({ pubnubConfig: { subscribeKey: 'key' } });
  subscriber.subscribe({ channel: 'a', handler: jest.fn() });
  await settle();
  const service = playService();
  subscriber.manager.pubnub.reconnect();
  await settle();
  expect(service.listenTo).toHaveBeenCalledWith(['a']);
});

test.each([
  ['production', 'qor.vantor_prod_events_live'],
  ['staging', 'qor.vantor_stag_events_live'],
  ['development', 'qor.vantor_dev_events_live'],
  ['e2e', 'qor.vantor_prod_events_live'],
  ['', 'qor.vantor_prod_events_live'],
])('in "%s" the live channel is %s', (environment, name) => {
  expect(getPubnubChannelName({ realm: 'qor.vantor', environment }, 'events_live', '')).toBe(name);
});

test('the channel of a match ends in its id, and the live channels share a handler', () => {
  expect(pubnubChannels.brelvaMatchEvents(12)).toMatch(/_brelva-match-events_12$/);
  expect(Object.keys(pubnubChannels.liveWithHandlers())).toEqual([
    expect.stringMatching(/_events_live$/),
    expect.stringMatching(/_events_not_live$/),
  ]);
});

describe('an event that goes live', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('is added 10 s later, for whoever watches it then; its end comes through at once', () => {
    const dispatch = jest.fn();
    let watched = 1;
    const listener = (id?: number | string) => id === watched;
    const start = { id: 7, live: true };
    const end = { id: 7, live: false };
    onLiveMessageReceived({ message: start }, dispatch, listener);
    onLiveMessageReceived({ message: end }, dispatch);
    expect(dispatch).not.toHaveBeenCalled();

    jest.advanceTimersByTime(0);
    expect(dispatch.mock.calls).toEqual([
      [
        {
          type: '[LiveEvent] REMOVE_EVENT',
          payload: { content: end, shouldUpdateContent: false },
        },
      ],
    ]);

    watched = 7;
    jest.advanceTimersByTime(10_000);
    expect(dispatch).toHaveBeenLastCalledWith({
      type: '[LiveEvent] ADD_EVENT',
      payload: { content: start, shouldUpdateContent: true },
    });
  });

  test.each([null, undefined, 'text', 5])('is no message such as %p', message => {
    onLiveMessageReceived({ message }, () => fail('dispatched'));
    jest.runAllTimers();
  });
});

describe('the programme on air', () => {
  const programme = (name: string) => ({
    startDate: '2030-05-01T10:00:00Z',
    endDate: '2030-05-01T11:00:00Z',
    programme: { localisedValues: { en_US: name, es_MX: `${name} (es)` } },
  });
  const entry = (liveEventId: number, nextProgramme?: object) => ({
    liveEventId,
    defaultLocale: { language: 'en', region: 'US' },
    currentProgramme: programme('Morning'),
    nextProgramme,
  });
  const content = {
    programmingInfo: [entry(7, programme('Noon')), entry(8, programme('Evening')), entry(9)],
  };
  const message = JSON.stringify(content);
  const update = '[Content] UPDATE_PROGRAMMING_INFO';

  test('updates every channel, in the language of each, while none is watched', () => {
    const dispatch = jest.fn();
    onEPGMessageReceived({ message }, dispatch);
    expect(dispatch.mock.calls).toEqual([
      [{ type: '[Content] UPDATE_LOCALIZED_LIVE_PROGRAMME', payload: content }],
      [
        {
          type: update,
          payload: {
            contentId: [7, 8],
            programmes: [
              [expect.objectContaining({ programme: 'Noon' })],
              [expect.objectContaining({ programme: 'Evening' })],
            ],
          },
        },
      ],
    ]);
  });

  test('updates the watched channel in the language of the viewer', () => {
    const dispatch = jest.fn();
    onEPGMessageReceived({ message }, dispatch, () => ({
      liveEventId: 8,
      preferredLocale: 'es_MX',
    }));
    expect(dispatch).toHaveBeenLastCalledWith({
      type: update,
      payload: {
        contentId: [8],
        programmes: [[expect.objectContaining({ programme: 'Evening (es)' })]],
      },
    });
  });

  test.each([
    ['no JSON', 0],
    ['{}', 0],
    ['null', 0],
    ['{"programmingInfo":[]}', 1],
  ])('of the message %s leads to %i updates', (text, count) => {
    const dispatch = jest.fn();
    onEPGMessageReceived({ message: text }, dispatch);
    expect(dispatch).toHaveBeenCalledTimes(count);
  });
});
