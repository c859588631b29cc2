import { memoizeByLanguage } from './memoizeByLanguage';

const getPluralRules = memoizeByLanguage(language => new Intl.PluralRules(language));
const getRelativeTimeFormat = memoizeByLanguage(language => new Intl.RelativeTimeFormat(language));

export function getPluralCategory(count: number, language: string): Intl.LDMLPluralRule {
  return getPluralRules(language).select(count);
}

/** A negative count is in the past. */
export function formatRelativeTime(
  count: number,
  unit: Intl.RelativeTimeFormatUnitSingular,
  language: string,
): string {
  return getRelativeTimeFormat(language).format(count, unit);
}
