import dayjs from 'dayjs';
import arabic from 'dayjs/locale/ar';
import 'dayjs/locale/de';
import 'dayjs/locale/es';
import 'dayjs/locale/es-mx';
import 'dayjs/locale/fr';
import 'dayjs/locale/ja';
import 'dayjs/locale/pt';
import 'dayjs/locale/pt-br';
import 'dayjs/locale/ru';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import { formatLanguage } from '../languages';
import { loadExtraLocales } from './loadExtraLocales';
import { localizePattern } from './localizePattern';

/** Milliseconds since the epoch, a Date or an ISO 8601 string. */
export type Time = number | string | Date;

/** Wraps a time for formatting in one language. */
export type DateFactory = (time: Time) => { format(pattern: string): string };

dayjs.extend(localizedFormat);
dayjs.extend(utc);
// The library's Arabic locale treats 12:00-12:59 as AM.
const patchedArabic = { ...arabic, meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م') };
dayjs.locale(patchedArabic, undefined, true);

/** The shipped clients' languages. The other locales are loaded when one of them is needed. */
const BUILT_IN_LANGUAGES = ['ar', 'de', 'en', 'es', 'fr', 'ja', 'pt', 'ru'];
const EXTRA_DIALECTS = ['de-at', 'de-ch', 'en-gb', 'en-nz', 'fr-ca'];

function getLocaleNames(languageCode: string): [dialect: string, language: string] {
  const dialect = formatLanguage(languageCode, '_', '-').toLowerCase();
  return [dialect, dialect.split('-', 1)[0] ?? ''];
}

/** Resolves when a language's dates can be formatted; never rejects. */
export async function loadDateLocale(languageCode: string): Promise<void> {
  const [dialect, language] = getLocaleNames(languageCode);
  const isBuiltIn = BUILT_IN_LANGUAGES.includes(language) && !EXTRA_DIALECTS.includes(dialect);
  if (language && !isBuiltIn) await loadExtraLocales();
}

/** The date library's locale name for a language; falls back to English. */
export function getDateLocale(languageCode: string): string {
  void loadDateLocale(languageCode);
  return getLocaleNames(languageCode).find(name => Object.hasOwn(dayjs.Ls, name)) ?? 'en';
}

/** The library doesn't know `Do`, an ordinal day. Only English and French patterns still have one. */
const spellOutOrdinal = (pattern: string, locale: string, day: number): string =>
  pattern.replace('Do', () => String(dayjs.Ls[locale.slice(0, 2)]?.ordinal?.(day) ?? day));

interface DateOptions {
  /** Format in UTC instead of the device's time zone. */
  isUtc?: boolean;
}

export function makeDateFactory(languageCode: string, { isUtc }: DateOptions = {}): DateFactory {
  const locale = getDateLocale(languageCode);
  return time => {
    const date = (isUtc ? dayjs.utc(time) : dayjs(time)).locale(locale);
    return {
      format: pattern =>
        date.format(
          spellOutOrdinal(localizePattern(pattern, languageCode, locale), locale, date.date()),
        ),
    };
  };
}

/** Adds months, clamping to the last day of a shorter month. */
export function addMonths(time: Time, months: number): number {
  return dayjs(time).add(months, 'month').valueOf();
}
