import { ONE_HOUR } from '#/labels/dates/appDates';
import { sortBy } from '#/lib/arrays';
import {
  EPG_CATEGORY_SEPARATOR,
  EPG_CHANNEL_HEIGHT,
  EPG_TIMESLOT_WIDTH,
  EPG_TIMESLOTS_PER_HOUR,
} from '../guideSizes';
import type { EPGGridCategory, EPGGridItem, EPGGridSection, Period } from './types';

export const SLOT_DURATION = ONE_HOUR / EPG_TIMESLOTS_PER_HOUR;

export const toWidth = (duration: number): number =>
  (duration / SLOT_DURATION) * EPG_TIMESLOT_WIDTH;
export const toDuration = (width: number): number => (width / EPG_TIMESLOT_WIDTH) * SLOT_DURATION;

/** A stretch of a row: a programme, or a gap without one. */
export interface Cell extends Period {
  item?: EPGGridItem;
}

/**
 * Divides a row into cells that don't overlap. Time without programmes becomes a gap only where it
 * is known to be empty: inside the `loaded` periods or, without these, between programmes.
 */
export function buildCells(
  items: readonly EPGGridItem[],
  period: Period,
  loaded?: readonly Period[],
): Cell[] {
  const programmes = sortBy(
    items.filter(({ placeholder, start, end }) => !placeholder && end > start),
    'start',
  );
  const [first] = programmes;
  const span = first && {
    from: first.start * 1000,
    to: Math.max(...programmes.map(({ end }) => end)) * 1000,
  };
  const known = loaded ?? [span ?? period];
  const cells: Cell[] = [];
  let position = -Infinity;
  const add = (start: number, end: number, item?: EPGGridItem) => {
    const [from, to] = [Math.max(start, period.from), Math.min(end, period.to)];
    if (to > from) cells.push({ from, to, item });
  };
  const addGaps = (start: number, end: number) => {
    for (const { from, to } of known) add(Math.max(start, from), Math.min(end, to));
  };
  for (const item of programmes) {
    const [start, end] = [item.start * 1000, item.end * 1000];
    addGaps(position, start);
    add(Math.max(start, cells.at(-1)?.to ?? start), end, item);
    position = Math.max(position, end);
  }
  addGaps(position, Infinity);
  return cells;
}

/** The index of the first element that passes a test which, once true, stays true. */
export function findFirst<Element>(list: readonly Element[], test: (element: Element) => boolean) {
  let [low, high] = [0, list.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (test(list[middle] as Element)) high = middle;
    else low = middle + 1;
  }
  return low;
}

export interface Row {
  /** A channel may be listed in several categories. */
  key: string;
  section: EPGGridSection;
  top: number;
  /** Set on the first row of a category; the heading sits above `top`. */
  category?: EPGGridCategory;
}

/** Positions the rows. A single category has no heading. */
export function layOutRows(
  sections: readonly EPGGridSection[],
  categories: readonly EPGGridCategory[],
  rowMargin: number,
): { rows: Row[]; height: number } {
  let height = 0;
  const rows = sections.map((section, index): Row => {
    const { categoryId } = section;
    const isFirst = categories.length > 1 && categoryId !== sections[index - 1]?.categoryId;
    const category = isFirst ? categories.find(({ id }) => id === categoryId) : undefined;
    const top = height + rowMargin + (category ? EPG_CATEGORY_SEPARATOR : 0);
    height = top + EPG_CHANNEL_HEIGHT + rowMargin;
    return { key: `${categoryId}.${section.id}`, section, top, category };
  });
  return { rows, height };
}
