import { getSeekRange } from './getSeekRange';

const time = { position: 500, start: 100, end: 600, date: 10_500 };
const whole = { start: 100, end: 600, from: 100, to: 600 };
test.each([
  ['everything without a programme', undefined, whole],
  [
    'the programme on air, as far as it has come',
    { start: 10_300, end: 12_100 },
    { start: 300, end: 2100, from: 300, to: 600 },
  ],
  ['everything once the programme is over', { start: 9000, end: 10_400 }, whole],
])('the seek bar spans %s', (_case, programme, range) => {
  expect(getSeekRange(time, programme)).toEqual(range);
});
