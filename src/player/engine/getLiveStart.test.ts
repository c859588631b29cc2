import { getLiveStart } from './getLiveStart';

const NOW = Date.UTC(2030, 4, 1);
const seconds = NOW / 1000;
test.each([
  ['the edge when nothing is said', undefined, undefined],
  ['a moment in seconds', seconds - 600, seconds - 600],
  ['a moment in milliseconds', NOW - 600_000, seconds - 600],
  ['the edge for a moment ago', NOW - 29_000, undefined],
  ['the edge for what is still to come', seconds + 60, undefined],
  ['the beginning for 0', 0, 0],
])('a live stream starts at %s', (_case, startAt, start) => {
  expect(getLiveStart(startAt, NOW)).toBe(start);
});
