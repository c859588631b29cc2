import { isLaterVersion } from './isLaterVersion';

it.each([
  ['4.10.0', '4.9.3', true],
  ['4.9.3', '4.9.3', false],
  ['4.9', '4.9.0', false],
  ['5', '4.99.99', true],
  ['12.25.1', '13.0.0', false],
  [undefined, '1.0.0', false],
  ['soon', '1.0.0', false],
])('%s is later than %s: %s', (wanted, present, later) => {
  expect(isLaterVersion(wanted, present)).toBe(later);
});
