import type { Restriction } from './types';
import { RestrictionType } from './vocabulary';

/** Without a restriction every value is allowed. */
export function isAllowedByRestriction<Value>(
  value: Value,
  restriction: Restriction<Value> | null | undefined,
): boolean {
  if (!restriction) return true;
  const isListed = restriction.elements.includes(value);
  return restriction.restrictionType === RestrictionType.WHITELIST ? isListed : !isListed;
}
