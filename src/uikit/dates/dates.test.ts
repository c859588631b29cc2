import { getDateTime, getDateWithDay } from './datePatterns';
import { formatDuration } from './durations';

const units = { hours: 'h', minutes: 'm', seconds: 's' };
const durations: [Parameters<typeof formatDuration>, string][] = [
  [[3725], '01:02:05'],
  [[90.7], '01:30'],
  [[90_000], '01:00:00'],
  [[3_725_000, true], '01:02:05'],
  [[3725, false, false, units], '1h 2m'],
  [[125, false, true, units], '2m 5s'],
];
it.each(durations)('formats the duration %j as %s', (parameters, expected) => {
  expect(formatDuration(...parameters)).toBe(expected);
});

it.each([
  [getDateTime, 'JA', 'LT - MMM Do'],
  [getDateWithDay, 'ja_JP', 'LL (dddd)'],
  [getDateWithDay, 'ja_jp', 'dddd Do MMMM YYYY'],
])('%p picks the pattern for %s', (format, language, pattern) => {
  expect(format(0, language, () => ({ format: String }))).toBe(pattern);
});
