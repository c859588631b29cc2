import { ONE_MINUTE } from '#/labels/dates/appDates';
import { getMidnight } from '../calendarDays';
import { getOpeningWindow, getTimes } from '../getTimes';
import type { Period } from '../timeline/types';

/** With `isNext` the response is merged; without, it replaces the stored channels. */
export type FetchProgrammes = (
  from: number,
  to: number,
  isNext: boolean,
  onFailure: () => void,
) => void;

/** Scrolling reports the view on every frame, which must not repeat a failed request each time. */
const RETRY_DELAY = 3000;

/** Requests each day's programmes once. Days are remembered by date, so midnight changes nothing. */
export class DayRequests {
  /** By the day's midnight: the time from which it may be requested again. */
  private readonly blockedUntil = new Map<number, number>();

  constructor(private readonly fetch: FetchProgrammes) {}

  /**
   * Requests the opening window, unless the stored programmes cover it. After a failure these may lack
   * channels, which then arrive with the days in view.
   */
  open(stored: readonly Period[], hasFailed: boolean): void {
    const { from, to } = getOpeningWindow();
    const isStored = stored.some(period => period.from <= from && period.to >= to);
    if (!isStored) this.refresh();
    else if (!hasFailed) this.mark(getOpeningDays(), Infinity);
  }

  /** Starts again with the past, today and tomorrow. */
  refresh(): void {
    const { from, to } = getOpeningWindow();
    this.blockedUntil.clear();
    this.request(getOpeningDays(), from, to, false);
  }

  /** Requests the day at a time and the one after it. The past counts as today. */
  requestAround(time: number): void {
    const { from, midnight, now, toTillMidnight } = getTimes(true);
    for (const offset of [0, 1]) {
      const day = getMidnight(Math.max(time, now), offset);
      if (day >= toTillMidnight || now < (this.blockedUntil.get(day) ?? 0)) continue;
      // At midnight, all phones with a guide in sight would request the new tomorrow at once.
      const isNewDay = day === getMidnight(now, 1) && now - midnight < ONE_MINUTE;
      const delay = isNewDay ? Math.random() * ONE_MINUTE : 0;
      this.request([day], day === midnight ? from : day, getMidnight(day, 1), true, delay);
    }
  }

  private request(days: number[], from: number, to: number, isNext: boolean, delay = 0): void {
    this.mark(days, Infinity);
    const send = () =>
      this.fetch(from, to, isNext, () => this.mark(days, Date.now() + RETRY_DELAY));
    if (delay) setTimeout(send, delay);
    else send();
  }

  private mark(days: number[], until: number): void {
    for (const day of days) this.blockedUntil.set(day, until);
  }
}

const getOpeningDays = () => [0, 1].map(offset => getMidnight(Date.now(), offset));
