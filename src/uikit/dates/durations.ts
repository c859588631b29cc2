/** Splits a length of time, in seconds or milliseconds, into its parts. */

const getUnit = (isMilliseconds: boolean) => (isMilliseconds ? 1000 : 1);

export const getDays = (time: number, isMilliseconds = false): number =>
  Math.floor(time / (86_400 * getUnit(isMilliseconds)));

/** The hours within the day. */
export const getHours = (time: number, isMilliseconds = false): number =>
  Math.floor(time / (3600 * getUnit(isMilliseconds))) % 24;

/** The minutes within the hour. */
export const getMinutes = (time: number, isMilliseconds = false): number =>
  Math.floor(time / (60 * getUnit(isMilliseconds))) % 60;

/** The seconds within the minute. */
export const getSeconds = (time: number, isMilliseconds = false): number =>
  Math.floor((time % (60 * getUnit(isMilliseconds))) / getUnit(isMilliseconds));

export const toTwoDigits = (count: number): string => `0${count}`.slice(-2);

/** "01:02:05", or "1h 2m 5s" with unit labels. Whole days are dropped. */
export function formatDuration(
  time: number,
  isMilliseconds = false,
  showSeconds = true,
  unitLabels?: { hours: string; minutes: string; seconds: string },
): string {
  const hours = getHours(time, isMilliseconds);
  const minutes = getMinutes(time, isMilliseconds);
  const seconds = getSeconds(time, isMilliseconds);
  if (!unitLabels) return [...(hours ? [hours] : []), minutes, seconds].map(toTwoDigits).join(':');
  return [
    hours ? `${hours}${unitLabels.hours}` : '',
    `${minutes}${unitLabels.minutes}`,
    showSeconds ? `${seconds}${unitLabels.seconds}` : '',
  ]
    .join(' ')
    .trim();
}
