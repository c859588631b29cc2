import { getLiveStart } from './getLiveStart';

const NOW = Date.UTC(2030, 4, 1);
const seconds = NOW / 1000;
test.each([
  ['the edge when nothing is said', undefined, undefined],
  ['a moment in seconds', seconds - 600, seconds - 600],
  ['a moment in milliseconds', NOW - 600_000, seconds - 600],
  ['the edge for a moment ago', NOW - 29_000, undefined],
  ['the edge for a moment to come', seconds + 29, undefined],
  ['a past moment on a phone whose clock is slow', seconds + 7200, seconds + 7200],
  ['the beginning for 0', 0, 0],
])('a live stream starts at %s', (_case, startAt, start) => {
  expect(getLiveStart(startAt, NOW)).toBe(start);
});
