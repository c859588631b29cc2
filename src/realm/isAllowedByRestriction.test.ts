import { isAllowedByRestriction } from './isAllowedByRestriction';
import type { Restriction } from './types';

const only: Restriction = { restrictionType: 'WHITELIST', elements: ['US'] };
const except: Restriction = { restrictionType: 'BLACKLIST', elements: ['US'] };

it.each([
  ['US', undefined, true],
  ['US', only, true],
  ['DE', only, false],
  ['US', except, false],
  ['DE', except, true],
  ['US', { ...only, elements: [] }, false],
  ['US', { ...except, elements: [] }, true],
])('%s under %j: %s', (value, restriction, expected) => {
  expect(isAllowedByRestriction(value, restriction)).toBe(expected);
});
