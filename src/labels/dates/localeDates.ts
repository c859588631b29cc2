/**
 * Dates and times in a given language, for code that is told the language. The wall clock is that of
 * UTC, moved by an offset: `getTimezoneOffsetInMs()` gives local time. What the viewer's own language
 * decides is in `appDates`.
 */
import { type DateFactory, makeDateFactory, type Time } from './dateLibrary';
import { DATE_FORMATS, getDateFormat } from './formats';

const write = (time: number, languageCode: string, offset: number, pattern: string): string =>
  makeDateFactory(languageCode, { isUtc: true })(time - offset).format(pattern);

export function getDate(time: number, languageCode: string, offset = 0): string {
  return write(time, languageCode, offset, getDateFormat(languageCode).formatDate);
}

export function getTime(time: number, languageCode: string, offset = 0): string {
  return write(time, languageCode, offset, getDateFormat(languageCode).formatTime);
}

export function getDateTime(time: number, languageCode: string, offset = 0): string {
  return write(time, languageCode, offset, getDateFormat(languageCode).formatDateTime);
}

export function getDateTimeLong(
  time: number,
  languageCode: string,
  offset = 0,
  pattern: string = DATE_FORMATS.TIME_DATE_LONG,
): string {
  return write(time, languageCode, offset, pattern);
}

const isJapanese = (languageCode: string): boolean =>
  ['ja', 'ja_jp'].includes(languageCode.toLowerCase());

export function getShortDate(time: Time, languageCode: string, toDate: DateFactory): string {
  return toDate(time).format(isJapanese(languageCode) ? 'LL' : 'L');
}

export function getShortDateTime(time: Time, languageCode: string, toDate: DateFactory): string {
  return toDate(time).format(isJapanese(languageCode) ? 'LL LT' : 'LT L');
}
