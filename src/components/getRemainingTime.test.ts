import { getRemainingTime } from './getRemainingTime';

it.each([
  ['1:05', '03:55'],
  ['5:00', '00:00'],
  ['6:10', '00:00'],
  ['', ''],
  ['End', 'End'],
])('a round with %p elapsed has %p left', (elapsed, left) => {
  expect(getRemainingTime(elapsed, 5)).toBe(left);
});
