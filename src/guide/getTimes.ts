import { ONE_HOUR } from '#/labels/dates/appDates';
import { countDays, floorToMinutes, getMidnight } from './calendarDays';
import { customisation } from './customisation';

/** The span of time that the guide shows, in milliseconds. */
export interface EPGRenderWindow {
  now: number;
  from: number;
  to: number;
  /** The start of today. */
  midnight: number;
  /** Days that the window reaches into, from today on. */
  renderDaysAhead: number;
  /** The end of the last day shown. */
  toTillMidnight: number;
}

/** Components must pass `now`, or the React Compiler keeps the first result. */
export function getTimes(roundToHour = false, now = Date.now()): EPGRenderWindow {
  const start = now - customisation.renderHoursBehind * ONE_HOUR;
  const to = now + customisation.renderHoursAhead * ONE_HOUR;
  const renderDaysAhead = Math.max(1, countDays(now, to - 1) + 1);
  return {
    now,
    from: roundToHour ? floorToMinutes(start, 60) : start,
    to,
    midnight: getMidnight(now),
    renderDaysAhead,
    toTillMidnight: getMidnight(now, renderDaysAhead),
  };
}

/** The window of a grid's first request: from the start of the timeline to the end of tomorrow. */
export function getOpeningWindow(now = Date.now()): { from: number; to: number } {
  const { from, toTillMidnight } = getTimes(true, now);
  return { from, to: Math.min(getMidnight(now, 2), toTillMidnight) };
}
