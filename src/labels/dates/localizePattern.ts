import dayjs from 'dayjs';
import { getDateFormat } from './formats';

/** A day beside a month, with or without a weekday before them and a year after them. */
const DATE = /(?:(dddd?)(,? ))?(?:Do (MMMM?)|(MMMM?) Do?)(,? YYYY)?/g;

/** The language's own long date, such as "D [de] MMMM [de] YYYY", with a full or a short month. */
function getLongDate(locale: string, month: string): string {
  const formats: Record<string, string | undefined> = dayjs.Ls[locale]?.formats ?? {};
  const { ll, LL = 'D MMMM YYYY' } = formats;
  return month === 'MMMM' ? LL : (ll ?? LL.replace('MMMM', month));
}

/**
 * Adapts a pattern that was written for English: most languages have no ordinal beside a month, may
 * put the month first or a particle between, and some put the weekday last.
 */
export function localizePattern(pattern: string, languageCode: string, locale: string): string {
  const { formatTime } = getDateFormat(languageCode);
  const withTime = pattern.replace('h:mmA', formatTime.replace(' ', ''));
  if (locale.startsWith('en')) return withTime;
  return withTime.replace(DATE, (...match: (string | undefined)[]) => {
    const [, weekday, separator = '', monthAfter, monthBefore, year] = match;
    const long = getLongDate(locale, monthAfter ?? monthBefore ?? '');
    const [dayAndMonth = long] = /[DM].*[DM][^\s,]*/.exec(long) ?? [];
    const date = (year ? long : dayAndMonth)
      // In brackets, a full stop doesn't keep the library from inflecting the month.
      .replace('D.', 'D[.]')
      // "1er mars", but "2 mars".
      .replace('D ', locale.startsWith('fr') ? 'Do ' : 'D ');
    if (!weekday) return date;
    return long.startsWith('Y') ? `${date} (${weekday})` : `${weekday}${separator}${date}`;
  });
}
