import type { VideoSessionView } from '../video/types';
import { LateStartPoller } from './LateStartPoller';

const SPREAD = 10_000;
const hls = [{ url: 'https://cdn.test/7.m3u8' }];

function setup() {
  const [reload, show] = [jest.fn(), jest.fn()];
  const poller = new LateStartPoller(reload, show);
  const makeSession = (video: object, sessionId = 1, isFetching = false) =>
    ({
      identifier: { sessionId },
      isFetching,
      video: { type: 'LIVE', startDate: Date.now() - 1000, ...video },
    }) as unknown as VideoSessionView;
  return { makeSession, poller, reload, show };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['reloads an event that starts ahead of schedule', { hls, startDate: Date.now() + 60_000 }, 1],
  ['reloads an event without a stream', {}, 1],
  ['keeps an event that starts on time with a stream already loaded', { hls }, 0],
])('%s, within seconds', (_case, video, reloads) => {
  const { makeSession, poller, reload, show } = setup();
  poller.update(makeSession({ ...video, live: false }));
  const begun = makeSession({ ...video, live: true });
  // The screen renders before it updates the poller.
  expect(poller.isStarting(begun)).toBe(true);
  poller.update(begun);
  expect(reload).not.toHaveBeenCalled();
  jest.advanceTimersByTime(SPREAD);
  expect(reload).toHaveBeenCalledTimes(reloads);
  expect(show).toHaveBeenCalledTimes(1 - reloads);
  expect(poller.isStarting(begun)).toBe(false);
});

it('never holds back an event that is live when it is opened', () => {
  const { makeSession, poller } = setup();
  poller.update(makeSession({ live: false }));
  expect(poller.isStarting(makeSession({ live: true }, 2))).toBe(false);
  // The response to a reload has already been spread.
  expect(poller.isStarting(makeSession({ live: true }, 1, true))).toBe(false);
});

it('reloads at once on a phone that wakes up after the start, or when the user presses Play', () => {
  const { makeSession, poller, reload } = setup();
  poller.update(makeSession({ live: false }));
  poller.startSoon(Date.now() - SPREAD);
  jest.advanceTimersByTime(0);
  expect(reload).toHaveBeenCalledTimes(1);
  poller.startSoon();
  poller.start();
  jest.advanceTimersByTime(SPREAD);
  expect(reload).toHaveBeenCalledTimes(2);
});

it('leaves an event alone that was opened before its start and has loaded since', () => {
  const { makeSession, poller, reload } = setup();
  poller.update(makeSession({}, 1, true));
  poller.startSoon();
  poller.update(makeSession({ hls, live: true }));
  jest.advanceTimersByTime(SPREAD);
  expect(reload).not.toHaveBeenCalled();
});

it('requests nothing after the player has closed', () => {
  const { makeSession, poller, reload } = setup();
  poller.update(makeSession({ live: false }));
  poller.update(makeSession({ live: true }));
  poller.stop();
  jest.advanceTimersByTime(60_000);
  expect(reload).not.toHaveBeenCalled();
});
