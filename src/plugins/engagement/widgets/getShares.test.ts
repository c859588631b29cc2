import { getShares } from './getShares';

it.each([
  [[], []],
  [
    [0, 0],
    [0, 0],
  ],
  [
    [1, 1, 1],
    [34, 33, 33],
  ],
  [
    [335, 335, 330],
    [34, 33, 33],
  ],
  [
    [1, 199],
    [1, 99],
  ],
])('gives %j the shares %j', (counts, shares) => {
  expect(getShares(counts)).toEqual(shares);
});
