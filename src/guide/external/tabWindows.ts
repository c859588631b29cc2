import { sortBy } from '#/lib/arrays';
import { getMidnight } from '../calendarDays';
import { type ExternalEPGItem, ExternalEPGTabs } from './types';

const LATER_DAYS = 365;

export function getTabWindow(tab: ExternalEPGTabs, now: number): { fromTs: number; toTs: number } {
  if (tab === ExternalEPGTabs.TODAY) return { fromTs: now, toTs: getMidnight(now, 1) };
  if (tab === ExternalEPGTabs.TOMORROW) {
    return { fromTs: getMidnight(now, 1), toTs: getMidnight(now, 2) };
  }
  return { fromTs: getMidnight(now, 2), toTs: getMidnight(now, 2 + LATER_DAYS) };
}

/** Today has no lower bound, so the running programme stays in the list. */
export function filterAndSort(
  items: readonly ExternalEPGItem[],
  isToday: boolean,
  fromTs: number,
  toTs: number,
): ExternalEPGItem[] {
  const shown = items.filter(
    ({ startTime }) => (isToday || startTime >= fromTs) && startTime < toTs,
  );
  return sortBy(shown, 'startTime');
}
