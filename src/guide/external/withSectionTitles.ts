import { getDate } from '#/labels/dates/appDates';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';

interface Row {
  startTime: number;
  isLive: boolean;
}

/** Adds headings: "Now Playing" and "Up Next" to rows in today mode, a new date to the others. */
export function withSectionTitles<Item extends Row>(
  rows: readonly Item[],
  isTodayMode: (row: Item) => boolean,
): (Item & { sectionTitle: string })[] {
  const nowPlaying = getLabel(LABELS.nowPlaying);
  let previous = '';
  const getSectionTitle = (row: Item): string => {
    if (!isTodayMode(row)) {
      const date = getDate(row.startTime);
      return date === previous ? '' : date;
    }
    if (row.isLive) return nowPlaying;
    return previous === nowPlaying ? getLabel(LABELS.upNext) : '';
  };
  return rows.map(row => {
    const sectionTitle = getSectionTitle(row);
    previous = sectionTitle || previous;
    return { ...row, sectionTitle };
  });
}
