/** Date and time formatting in the user's language and the device's time zone. */
import { store } from '#/base/store';
import { formatRelativeTime } from '#/platform/intl';
import { LanguageSelectors } from '../language/selectors';
import { uppercase } from '../uppercase';
import { getDateLocale, makeDateFactory, type Time } from './dateLibrary';
import { getDuration as getSignedDuration } from './durations';
import { DATE_FORMATS, getDateFormat } from './formats';

export const ONE_MINUTE = 60_000;
export const ONE_HOUR = 60 * ONE_MINUTE;
export const ONE_DAY = 24 * ONE_HOUR;

export const MOMENT_FORMATS = {
  ACTION_SHEET_DATE_PICKER: 'YYYY-MM-DD',
  EPG_EXTERNAL_CARD: 'MMM D, h:mmA',
  FIGHT_DATE: 'Do MMM, YYYY',
  EPG_TIME_SELECTOR: 'ddd, Do MMM',
  UPCOMING_MATCHES: 'ddd, Do MMMM',
  UPCOMING_LOCALIZED_DATE_FORMAT: 'llll',
  VIDEO_PLAYER_COUNTDOWN: 'dddd Do MMMM h:mmA',
  UPCOMING_RELEASE_START_TIME: 'h:mmA - ddd, MMM D',
} as const;

const getLanguage = (): string => LanguageSelectors.getLanguage(store.getState());

/** Formats a time with the given pattern in the user's language. */
export function formatInLanguage(time: Time, pattern: string): string {
  return makeDateFactory(getLanguage())(time).format(pattern);
}

export function getDate(time: Time): string {
  return formatInLanguage(time, getDateFormat(getLanguage()).formatDate);
}

export function getTime(time: Time): string {
  return formatInLanguage(time, getDateFormat(getLanguage()).formatTime);
}

export function getDateTime(time: Time): string {
  return formatInLanguage(time, getDateFormat(getLanguage()).formatDateTime);
}

/** Formats a duration without a sign. */
export function getDuration(seconds: number, withCharacters = false): string {
  return getSignedDuration(Math.abs(seconds), withCharacters);
}

/** EPG day labels: past days, then today and future days. */
export function getDatesArray(daysBehind: number, daysAhead: number): string[] {
  return Array.from({ length: daysBehind + daysAhead }, (_, index) => {
    const day = new Date();
    day.setDate(day.getDate() + index - daysBehind);
    return uppercase(formatInLanguage(day, MOMENT_FORMATS.EPG_TIME_SELECTOR));
  });
}

/** The start date of a schedule row, or the row's name if there is none. */
export function getScheduleTitle(contentList: readonly unknown[], name: string): string {
  const { startDate } = Object(contentList[0]) as { startDate?: Time };
  if (startDate === undefined || !Number.isFinite(toTimestamp(startDate))) return name;
  const formats: Record<string, string> = DATE_FORMATS.scheduleTitleFormat;
  const format = formats[getLanguage()] ?? DATE_FORMATS.scheduleTitleFormat.default;
  return formatInLanguage(startDate, format);
}

/** Start of the day (local midnight) for the given time. */
export function convertToDay(time: Time): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

/** Converts a date, number, date string or numeric string to milliseconds. */
export function toTimestamp(value: Time): number {
  if (typeof value === 'number') return value;
  if (value instanceof Date) return value.getTime();
  return /^\d+$/.test(value) ? Number(value) : Date.parse(value);
}

export function isToday(time: Time): boolean {
  return convertToDay(time) === convertToDay(Date.now());
}

/** External EPG cards always use English. */
export function getDateTimeFormatted(time: Time): string {
  return makeDateFactory('en_US')(time).format(MOMENT_FORMATS.EPG_EXTERNAL_CARD);
}

/** Formats [year, month (1-based), day], given as numbers or numeric strings. */
export function convertArrayToDate([year, month, day]: readonly (number | string)[]): string {
  return getDate(new Date(Number(year), Number(month) - 1, Number(day)));
}

export function getUpcomingDateTime(time: Time): string {
  return formatInLanguage(time, MOMENT_FORMATS.UPCOMING_LOCALIZED_DATE_FORMAT);
}

export function getUpcomingDate(time: Time): string {
  return formatInLanguage(time, MOMENT_FORMATS.UPCOMING_MATCHES);
}

export function elapsedTime(time: Time): number {
  return Date.now() - new Date(time).getTime();
}

/** [unit, length, threshold from which it is used], largest first. */
const RELATIVE_UNITS = [
  ['year', 365 * ONE_DAY, 320 * ONE_DAY],
  ['month', 30 * ONE_DAY, 26 * ONE_DAY],
  ['day', ONE_DAY, 22 * ONE_HOUR],
  ['hour', ONE_HOUR, 45 * ONE_MINUTE],
  ['minute', ONE_MINUTE, ONE_MINUTE],
  ['second', 1000, 0],
] as const;

/** Relative time, such as "in 2 hours" or "3 days ago"; empty for an unreadable time. */
export function getRelativeTimeFromNow(time: Time): string {
  const distance = -elapsedTime(time);
  if (Number.isNaN(distance)) return '';
  const [unit, length] =
    RELATIVE_UNITS.find(([, , from]) => Math.abs(distance) >= from) ?? RELATIVE_UNITS[5];
  const phrase = formatRelativeTime(
    Math.round(distance / length),
    unit,
    getDateLocale(getLanguage()),
  );
  // Use Western digits as in dates, even in Arabic.
  return phrase.replace(/[٠-٩]/g, figure => String(figure.charCodeAt(0) - 0x660));
}

export function isTimestampOnLiveEdge(time?: Time | null): boolean {
  return Boolean(time) && new Date(time as Time).getTime() + 5 * ONE_MINUTE >= Date.now();
}
