import { setupTestApp } from '#/testing/setupTestApp';
import { DayRequests } from './DayRequests';

const at = (day: number, hour = 0) => new Date(2030, 2, day, hour).getTime();

/** The built-in realm has 12 DVR hours, so the timeline starts on the day before. */
function setup() {
  setupTestApp();
  jest.useFakeTimers({ now: at(30, 9) + 600_000 });
  const fetch = jest.fn();
  const takeRequests = () => fetch.mock.calls.splice(0).map(call => call.slice(0, 3));
  return { days: new DayRequests(fetch), fetch, takeRequests };
}

afterEach(() => jest.useRealTimers());

it.each([
  ['nothing', [], 1],
  ['the same window', [{ from: at(29, 21), to: at(32) }], 0],
  ['an earlier day', [{ from: at(25), to: at(31) }], 1],
])('on opening with %s stored', (_case, stored, count) => {
  const { days, takeRequests } = setup();
  days.open(stored, false);
  days.requestAround(at(29, 22));
  expect(takeRequests()).toEqual(Array(count).fill([at(29, 21), at(32), false]));
});

it('requests the days in view again if the stored guide may lack channels', () => {
  const { days, takeRequests } = setup();
  days.open([{ from: 0, to: at(32) }], true);
  expect(takeRequests()).toEqual([]);
  days.requestAround(Date.now());
  expect(takeRequests()).toEqual([
    [at(29, 21), at(31), true],
    [at(31), at(32), true],
  ]);
});

it('requests the day in view and the next once each, up to the end of the timeline', () => {
  const { days, takeRequests } = setup();
  days.open([{ from: 0, to: at(32) }], false);
  for (const day of [32, 32, 33, 34]) days.requestAround(at(day, 5));
  expect(takeRequests()).toEqual([
    [at(32), at(33), true],
    [at(33), at(34), true],
  ]);
});

it('requests the new tomorrow within a minute after midnight, and again after a failure', () => {
  const { days, fetch, takeRequests } = setup();
  days.open([{ from: 0, to: at(32) }], false);
  jest.setSystemTime(at(31));
  days.requestAround(Date.now());
  expect(fetch).not.toHaveBeenCalled();
  // A viewer who scrolls on needn't wait.
  days.requestAround(at(32));
  expect(takeRequests()).toEqual([[at(33), at(34), true]]);
  jest.advanceTimersByTime(60_000);
  expect(fetch).toHaveBeenLastCalledWith(at(32), at(33), true, expect.any(Function));
  fetch.mock.calls[0][3]();
  days.requestAround(Date.now());
  expect(fetch).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(60_000);
  days.requestAround(Date.now());
  expect(fetch).toHaveBeenCalledTimes(2);
});
