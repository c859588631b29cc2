import { convertToDay, ONE_DAY, ONE_MINUTE } from '#/labels/dates/appDates';

/** The local midnight `days` calendar days after the time's own. Days have 23 to 25 hours. */
export function getMidnight(time: number, days = 0): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

/** The number of calendar days from one time to another. */
export const countDays = (from: number, to: number): number =>
  Math.round((convertToDay(to) - convertToDay(from)) / ONE_DAY);

/** The same time of day, `days` calendar days later. */
export function addDays(time: number, days: number): number {
  const date = new Date(time);
  return date.setDate(date.getDate() + days);
}

/**
 * Rounds down to a multiple of `minutes` within the local hour. Subtracts, because `setMinutes`
 * lands an hour early in the hour that repeats when the clocks go back.
 */
export function floorToMinutes(time: number, minutes: number): number {
  return time - (time % ONE_MINUTE) - (new Date(time).getMinutes() % minutes) * ONE_MINUTE;
}
