import { getRemainingTime } from './getRemainingTime';

it.each([
  ['1:05', '03:55'],
  ['5:00', '00:00'],
  ['6:10', '00:00'],
  ['', ''],
  ['End', 'End'],
])('leaves of a round that has run for %p %p', (elapsed, left) => {
  expect(getRemainingTime(elapsed, 5)).toBe(left);
});
