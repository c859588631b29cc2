/** Each function picks a pattern; the caller's formatter supplies the locale. */
import type { DateFactory, Time } from '#/labels/dates/dateLibrary';
import { isJapanese } from '#/labels/dates/localeDates';

export { getShortDate, getShortDateTime } from '#/labels/dates/localeDates';

const DATE_WITH_DAY = new Map<string | undefined, string>([
  ['tr_TR', 'DD MMMM dddd'],
  ['ja_JP', 'LL (dddd)'],
  ['en_US', 'dddd MMMM Do YYYY'],
]);

export const getTime = (date: Time, formatter: DateFactory): string => formatter(date).format('LT');

export const getDate = (date: Time, formatter: DateFactory): string => formatter(date).format('LL');

export function getDateTime(
  date: Time,
  language: string | undefined,
  formatter: DateFactory,
): string {
  return formatter(date).format(isJapanese(language) ? 'LT - MMM Do' : 'LT dddd, MMMM Do');
}

export function getDateWithDay(
  date: Time,
  locale: string | undefined,
  formatter: DateFactory,
): string {
  return formatter(date).format(DATE_WITH_DAY.get(locale) ?? 'dddd Do MMMM YYYY');
}
