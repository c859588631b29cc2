import type { ContentRow } from '#/content/types';
import { getScheduleTitle } from '#/labels/dates/appDates';

/** The title given to the row, its day on a schedule, else its name. */
export function getRowTitle(
  { rowTypeData, contentList, name }: Pick<ContentRow, 'rowTypeData' | 'contentList' | 'name'>,
  isSchedule: boolean,
): string | undefined {
  if (rowTypeData?.title) return rowTypeData.title;
  return isSchedule ? getScheduleTitle(contentList, name ?? '') : name;
}
