/**
 * Date and time formatting in an explicit language. Times are UTC shifted by an offset; pass
 * `getTimezoneOffsetInMs()` for local time. See `appDates` for the user's language.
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

export const isJapanese = (languageCode = ''): boolean =>
  ['ja', 'ja_jp'].includes(languageCode.toLowerCase());

export function getShortDate(
  time: Time,
  languageCode: string | undefined,
  toDate: DateFactory,
): string {
  return toDate(time).format(isJapanese(languageCode) ? 'LL' : 'L');
}

export function getShortDateTime(
  time: Time,
  languageCode: string | undefined,
  toDate: DateFactory,
): string {
  return toDate(time).format(isJapanese(languageCode) ? 'LL LT' : 'LT L');
}
