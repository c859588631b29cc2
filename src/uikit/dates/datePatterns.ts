/** Each function picks a pattern; the caller's formatter supplies the locale. */
import type { DateFactory, Time } from '#/labels/dates/dateLibrary';

const DATE_WITH_DAY = new Map<string | undefined, string>([
  ['tr_TR', 'DD MMMM dddd'],
  ['ja_JP', 'LL (dddd)'],
  ['en_US', 'dddd MMMM Do YYYY'],
]);

const isJapanese = (language = '') => ['ja', 'ja_jp'].includes(language.toLowerCase());

export const getTime = (date: Time, formatter: DateFactory): string => formatter(date).format('LT');

export const getDate = (date: Time, formatter: DateFactory): string => formatter(date).format('LL');

export function getDateTime(
  date: Time,
  language: string | undefined,
  formatter: DateFactory,
): string {
  return formatter(date).format(isJapanese(language) ? 'LT - MMM Do' : 'LT dddd, MMMM Do');
}

export function getShortDateTime(
  date: Time,
  language: string | undefined,
  formatter: DateFactory,
): string {
  return formatter(date).format(isJapanese(language) ? 'LL LT' : 'LT L');
}

export function getShortDate(
  date: Time,
  language: string | undefined,
  formatter: DateFactory,
): string {
  return formatter(date).format(isJapanese(language) ? 'LL' : 'L');
}

export function getDateWithDay(
  date: Time,
  locale: string | undefined,
  formatter: DateFactory,
): string {
  return formatter(date).format(DATE_WITH_DAY.get(locale) ?? 'dddd Do MMMM YYYY');
}
