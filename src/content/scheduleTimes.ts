import { onePerLanguage } from '#/platform/intl/onePerLanguage';

/** A moment, as milliseconds since the epoch or as ISO-8601 text. */
export type Moment = number | string;

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** How far UTC lies ahead of local time at start-up; positive west of Greenwich. */
export const TIME_ZONE_OFFSET = new Date().getTimezoneOffset() * 60_000;

const toMilliseconds = (time: Moment): number => new Date(time).getTime();

export function msBetween(from: Moment, to: Moment): number {
  return toMilliseconds(to) - toMilliseconds(from);
}

export function hoursBetween(from: Moment, to: Moment): number {
  return Math.floor(msBetween(from, to) / HOUR_MS);
}

/** Counts changes of UTC date, not spans of 24 hours. */
export function getNumberOfDaysBetween(from: Moment, to?: Moment | null): number {
  if (to === undefined || to === null || to === '') return 0;
  const startOfUtcDay = (time: Moment) => new Date(time).setUTCHours(0, 0, 0, 0);
  return Math.floor((startOfUtcDay(to) - startOfUtcDay(from)) / DAY_MS);
}

/** The local midnight that begins the day of a moment. */
export function convertToDay(time: Moment): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

export type ScheduleBand = 'liveThisWeek' | 'nextWeek' | 'later';

/** The label key of the band in which an item starts; weeks run from Sunday to Saturday, local time. */
export function getScheduleBucketSubSection(startTime: Moment): ScheduleBand {
  const start = toMilliseconds(startTime);
  const sunday = new Date();
  sunday.setHours(0, 0, 0, 0);
  sunday.setDate(sunday.getDate() - sunday.getDay());
  if (start < sunday.getTime()) return 'later';
  // Stepping by dates keeps weeks whole in which the clocks change.
  if (start < sunday.setDate(sunday.getDate() + 7)) return 'liveThisWeek';
  if (start < sunday.setDate(sunday.getDate() + 7)) return 'nextWeek';
  return 'later';
}

const getFullDateFormat = onePerLanguage(
  language => new Intl.DateTimeFormat(language, { dateStyle: 'full', timeZone: 'UTC' }),
);

/** The full date of a moment in UTC, in the words of a locale such as en_US. */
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
