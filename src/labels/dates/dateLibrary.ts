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

/** A moment as milliseconds since the epoch, a date or ISO-8601 text. */
export type Time = number | string | Date;

/** The moment of a time, ready to be written in the words of one language. */
export type DateFactory = (time: Time) => { format(pattern: string): string };

dayjs.extend(localizedFormat);
dayjs.extend(utc);
// The library's own Arabic data takes the hour after noon for morning.
const mendedArabic = { ...arabic, meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م') };
dayjs.locale(mendedArabic, undefined, true);

const localesWithData = new Set(Object.keys(dayjs.Ls));

/** The name under which the library keeps a language's words; English where it has none. */
export function getDateLocale(languageCode: string): string {
  const name = formatLanguage(languageCode, '_', '-');
  const [language = ''] = name.split('-', 1);
  return [name, name.toLowerCase(), language].find(key => localesWithData.has(key)) ?? 'en';
}

/**
 * Writes the day's ordinal ending as literal text, so that the library still sees a day before the
 * month: several languages inflect the month's name there.
 */
function spellOutOrdinal(pattern: string, locale: string, day: number): string {
  const ordinal = String(dayjs.Ls[locale]?.ordinal?.(day) ?? day).replace(/[[\]]/g, '');
  const ending = ordinal.slice(String(day).length);
  return pattern.replace(/\[[^\]]*\]|Do/g, part => {
    if (part !== 'Do') return part;
    return ending ? `D[${ending}]` : 'D';
  });
}

interface DateOptions {
  /** Writes the fields of UTC in place of those of the device's zone. */
  isUtc?: boolean;
}

export function makeDateFactory(languageCode: string, { isUtc }: DateOptions = {}): DateFactory {
  const locale = getDateLocale(languageCode);
  return time => {
    const date = (isUtc ? dayjs.utc(time) : dayjs(time)).locale(locale);
    return { format: pattern => date.format(spellOutOrdinal(pattern, locale, date.date())) };
  };
}

/** The same day of a later month, or that month's last day where it is shorter. */
export function addMonths(time: Time, months: number): number {
  return dayjs(time).add(months, 'month').valueOf();
}
