/**
 * Dates in the platform's own locale formats. Times are milliseconds since the epoch, and `offset`
 * is subtracted from them. Time zones and spoken durations are in `#/labels/dates`.
 */
import { formatRelativeTime } from '#/platform/intl';
import { getHours, getMinutes, getSeconds, toTwoDigits } from '../dates/durations';

const DAY = 86_400;
const UNITS = [
  ['year', 365.25 * DAY],
  ['month', 30.4375 * DAY],
  ['week', 7 * DAY],
  ['day', DAY],
  ['hour', 3600],
  ['minute', 60],
] as const;

const toLanguageTag = (locale: string) => locale.replaceAll('_', '-');

/** "3 days ago" or "in 2 hours", in the largest unit that fits. */
export function getRelativeTime(date: Date, language: string): string {
  const elapsed = Date.now() - date.getTime();
  const exact = Math.floor(Math.abs(elapsed) / 1000);
  // Weeks, months and years count whole days only.
  const seconds = exact < DAY ? exact : exact - (exact % DAY);
  const [unit, length] = UNITS.find(([, unitLength]) => seconds >= unitLength) ?? ['second', 1];
  const count = Math.floor(seconds / length);
  return formatRelativeTime(elapsed > 0 ? -count : count, unit, toLanguageTag(language));
}

/** "mm:ss", or "HH:mm:ss" from an hour on. Whole days are dropped. */
export function getDuration(duration: number): string {
  const seconds = Math.abs(duration) || 0;
  const parts = [
    ...(seconds < 3600 ? [] : [getHours(seconds)]),
    getMinutes(seconds),
    getSeconds(seconds),
  ];
  return `${duration < 0 ? '-' : ''}${parts.map(toTwoDigits).join(':')}`;
}

const format = (time: number, locale: string, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(toLanguageTag(locale), options).format(time);

const getClock = (locale: string) =>
  ({
    hour: locale === 'en_US' ? 'numeric' : '2-digit',
    minute: '2-digit',
    timeZone: 'UTC',
  }) as const;

/** In the device's time zone, unlike the functions below, which use UTC. */
export function getDate(time: number, locale: string, offset = 0): string {
  return format(time - offset, locale, { day: '2-digit', month: '2-digit', year: 'numeric' });
}

export function getTime(time: number, locale: string, offset = 0): string {
  return format(time - offset, locale, getClock(locale));
}

export function getDateTime(time: number, locale: string, offset = 0): string {
  const date: Intl.DateTimeFormatOptions =
    locale === 'ja_JP'
      ? { year: 'numeric', month: 'narrow', weekday: 'short' }
      : { year: '2-digit', month: '2-digit' };
  return format(time - offset, locale, { ...date, day: '2-digit', ...getClock(locale) });
}

export function getDateTimeLong(time: number, locale: string, offset = 0): string {
  return format(time - offset, locale, { dateStyle: 'full', timeStyle: 'short', timeZone: 'UTC' });
}

export function getDateLong(time: number, locale: string, offset = 0): string {
  return format(time - offset, locale, { dateStyle: 'full', timeZone: 'UTC' });
}

/** Now plus calendar days, at the same local clock time. */
export function addDays(days: number): Date {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date;
}
