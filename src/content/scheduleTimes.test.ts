/*
 * Checks the date helpers on day counts, whole hours, week bands, formatting and conversion. The
 * tables sit on boundary values, where rounding or a change of time zone would show first.
 */
import {
  convertISOToUnix,
  convertUnixToISO,
  getFormatedStartDate,
  getNumberOfDaysBetween,
  getScheduleBucketSubSection,
  hoursBetween,
} from './scheduleTimes';

// The first pair is one hour apart and still counts 1. The third spans little more than 24 hours
// but crosses two UTC midnights, so it gives -2.
test.each([
  ['2024-01-03T23:30Z', '2024-01-04T00:30Z', 1],
  ['2024-01-03T00:10Z', '2024-01-03T23:50Z', 0],
  ['2024-01-03T00:10Z', '2024-01-01T23:50Z', -2],
  ['2024-01-03T00:10Z', undefined, 0],
  ['2024-01-03T00:10Z', '', 0],
])('from %s to %s the UTC date changes %i times', (from, to, days) => {
  expect(getNumberOfDaysBetween(from, to)).toBe(days);
});

test.each([
  [59, 0],
  [60, 1],
  [-30, -1],
])('%i minutes are %i whole hours', (minutes, hours) => {
  expect(hoursBetween(0, minutes * 60_000)).toBe(hours);
});

describe('schedule band of an item', () => {
  // The band depends on the current date, so the clock is fixed: this week starts on Sunday 12 May
  // and the next on 19 May, local time.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 15, 15) })); // a Wednesday
  afterEach(() => jest.useRealTimers());

  test.each([
    [new Date(2024, 4, 11, 23, 59), 'later'], // Saturday of last week
    [new Date(2024, 4, 12), 'liveThisWeek'],
    [new Date(2024, 4, 18, 20), 'liveThisWeek'],
    [new Date(2024, 4, 19, 9), 'nextWeek'],
    [new Date(2024, 4, 25, 23, 59), 'nextWeek'],
    [new Date(2024, 4, 26, 9), 'later'],
    [new Date(0), 'later'],
  ])('%s is %s', (start, band) => {
    expect(getScheduleBucketSubSection(start.getTime())).toBe(band);
  });
});

test('formats the full UTC date in the given locale', () => {
  // 23:30 at five hours behind UTC is 04:30 UTC on the next day, hence January 4.
  const time = '2024-01-03T23:30:00-05:00';
  expect(getFormatedStartDate('en_US', time)).toBe('Thursday, January 4, 2024');
  expect(getFormatedStartDate('es_MX', time)).toContain('4 de enero');
  expect(getFormatedStartDate('en_US', 'soon')).toBe('');
});

test('converts between ISO timestamps and milliseconds', () => {
  expect(convertUnixToISO(0)).toBe('1970-01-01T00:00:00.000Z');
  expect(convertISOToUnix('2030-05-01T10:00:00Z')).toBe(Date.UTC(2030, 4, 1, 10));
});
