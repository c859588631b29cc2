import type { ContentRow } from '#/content/types';
import { getScheduleTitle } from '#/labels/dates/appDates';

/** The row's custom title, else its day on a schedule, else its name. */
export function getRowTitle(
  { rowTypeData, contentList, name }: Pick<ContentRow, 'rowTypeData' | 'contentList' | 'name'>,
  isSchedule: boolean,
): string | undefined {
  if (rowTypeData?.title) return rowTypeData.title;
  return isSchedule ? getScheduleTitle(contentList, name ?? '') : name;
}
