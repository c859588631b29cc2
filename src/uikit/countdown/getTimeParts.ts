import { getDays, getHours, getMinutes, getSeconds } from '../dates/durations';

/** The time left until `target`; all zero once it has passed. */
export function getTimeParts(target: Date, now = Date.now()) {
  const remaining = Math.max(target.getTime() - now, 0);
  return {
    days: getDays(remaining, true),
    hours: getHours(remaining, true),
    minutes: getMinutes(remaining, true),
    seconds: getSeconds(remaining, true),
  };
}
