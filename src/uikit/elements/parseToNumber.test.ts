import { getNumberValue } from './getNumberValue';
import { parseToNumber } from './parseToNumber';

test.each([
  [12, 12],
  [2.5, 2.5],
  [' 12px', 12],
  [' -4', -4],
  ['+5', 5],
  ['1.9', 1],
  ['1e3', 1],
  ['0x1A', 0],
  ['px12', undefined],
  ['', undefined],
  [Number.POSITIVE_INFINITY, undefined],
  [Number.NaN, undefined],
  ['9'.repeat(400), undefined],
  [true, undefined],
  [null, undefined],
])('parses %j as %j', (value, number) => {
  expect(parseToNumber(value)).toBe(number);
});

test.each([
  [0, 0],
  ['2', '2'],
  [undefined, 1],
  [null, 1],
  [Number.NaN, 1],
  ['', 1],
])('%j with fallback 1 gives %j', (value, result) => {
  expect(getNumberValue(value, 1)).toBe(result);
});
