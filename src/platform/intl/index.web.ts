export function getPluralCategory(count: number, language: string): Intl.LDMLPluralRule {
  return new Intl.PluralRules(language).select(count);
}

/** A negative count lies in the past. */
export function formatRelativeTime(
  count: number,
  unit: Intl.RelativeTimeFormatUnitSingular,
  language: string,
): string {
  return new Intl.RelativeTimeFormat(language).format(count, unit);
}
