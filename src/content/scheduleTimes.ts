import { memoizeByLanguage } from '#/platform/intl/memoizeByLanguage';

/** Milliseconds since the epoch, or an ISO 8601 string. */
export type Moment = number | string;

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** Offset of UTC from local time at start-up; positive west of Greenwich. */
export const TIME_ZONE_OFFSET = new Date().getTimezoneOffset() * 60_000;

const toMilliseconds = (time: Moment): number => new Date(time).getTime();

export function msBetween(from: Moment, to: Moment): number {
  return toMilliseconds(to) - toMilliseconds(from);
}

export function hoursBetween(from: Moment, to: Moment): number {
  return Math.floor(msBetween(from, to) / HOUR_MS);
}

/** Counts UTC date changes, not 24-hour periods. */
export function getNumberOfDaysBetween(from: Moment, to?: Moment | null): number {
  if (to === undefined || to === null || to === '') return 0;
  const startOfUtcDay = (time: Moment) => new Date(time).setUTCHours(0, 0, 0, 0);
  return Math.floor((startOfUtcDay(to) - startOfUtcDay(from)) / DAY_MS);
}

/** Start of the day (local midnight) for the given time. */
export function convertToDay(time: Moment): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

export type ScheduleBand = 'liveThisWeek' | 'nextWeek' | 'later';

/**
 * Label key of the schedule band in which an item starts. Weeks run Sunday to Saturday, local time.
 */
export function getScheduleBucketSubSection(startTime: Moment): ScheduleBand {
  const start = toMilliseconds(startTime);
  const sunday = new Date();
  sunday.setHours(0, 0, 0, 0);
  sunday.setDate(sunday.getDate() - sunday.getDay());
  if (start < sunday.getTime()) return 'later';
  // Adding calendar days keeps week boundaries correct across DST changes.
  if (start < sunday.setDate(sunday.getDate() + 7)) return 'liveThisWeek';
  if (start < sunday.setDate(sunday.getDate() + 7)) return 'nextWeek';
  return 'later';
}

const getFullDateFormat = memoizeByLanguage(
  language => new Intl.DateTimeFormat(language, { dateStyle: 'full', timeZone: 'UTC' }),
);

/** Formats the full UTC date in a locale such as en_US. */
export function getFormatedStartDate(locale: string, time: Moment): string {
  const date = new Date(time);
  if (Number.isNaN(date.getTime())) return '';
  return getFullDateFormat(locale.replace('_', '-')).format(date);
}

export function convertISOToUnix(text: string): number {
  return new Date(text).getTime();
}

export function convertUnixToISO(time: number): string {
  return new Date(time).toISOString();
}
