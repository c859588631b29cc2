import { getPluralCategory } from '#/platform/intl';
import { getLanguageNumberAgreement, LabelNumberAgreement } from '../countLabels';
import { isArabic } from '../languages';
import { TIME_FORMATS, TIME_UNIT_LABEL_MAP } from './formats';

const HOUR = 3600;

/** Removes the hours from a format separated by colons, pipes or spaces. */
export function stripHour(format: string): string {
  const separator = /[:|\s]/.exec(format.trim())?.[0];
  if (!separator) return format;
  const parts = format.split(separator).filter(part => !/h/i.test(part));
  return parts.join(separator);
}

export function getDurationTimeFormat(seconds: number, withCharacters = false): string {
  const format = withCharacters ? TIME_FORMATS.withCharacters : TIME_FORMATS.default;
  return seconds >= HOUR ? format : stripHour(format);
}

/** Hours don't wrap at 24: 25 hours is formatted as 25:00:00. */
export function getDuration(duration: number, withCharacters = false): string {
  const seconds = Math.abs(duration) || 0;
  const fields: Record<string, number> = {
    HH: seconds / HOUR,
    mm: (seconds % HOUR) / 60,
    ss: seconds % 60,
  };
  const text = getDurationTimeFormat(seconds, withCharacters).replace(
    /\[([^\]]*)\]|HH|mm|ss/g,
    (part, literal?: string) => literal ?? String(Math.floor(fields[part] ?? 0)).padStart(2, '0'),
  );
  return duration < 0 ? `-${text}` : text;
}

function getAgreement(count: number, languageCode: string): LabelNumberAgreement {
  try {
    const category = getPluralCategory(count, languageCode.replace('_', '-'));
    if (category === 'two') return LabelNumberAgreement.DUAL;
    // Arabic counts from 11 to 99 take the singular.
    const isSingular = category === 'one' || (category === 'many' && isArabic(languageCode));
    return isSingular ? LabelNumberAgreement.SINGULAR : LabelNumberAgreement.PLURAL;
  } catch {
    // The platform doesn't recognise the language code.
    return getLanguageNumberAgreement(count, isArabic(languageCode));
  }
}

/** The label key of a time unit, in the language's plural form for the count. */
export function getTimeUnitLabel(
  unit: keyof typeof TIME_UNIT_LABEL_MAP,
  count: number,
  languageCode: string,
): string {
  return TIME_UNIT_LABEL_MAP[unit][getAgreement(count, languageCode)];
}

/** A duration in words, for screen readers. */
export function getDurationForAccessibility(
  duration: number,
  translate: (labelKey: string) => string,
  languageCode = 'en',
  omitSeconds = false,
): string {
  const counts = {
    hours: Math.floor(duration / HOUR),
    minutes: Math.floor((duration % HOUR) / 60),
    seconds: omitSeconds ? 0 : duration % 60,
  };
  return (['hours', 'minutes', 'seconds'] as const)
    .filter(unit => counts[unit] > 0)
    .map(unit => {
      const count = counts[unit];
      return `${count} ${translate(getTimeUnitLabel(unit, count, languageCode))}`;
    })
    .join(' ');
}
