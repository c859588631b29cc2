import type { ContentItem } from '#/content/types';

/** Weeks start on Monday, so that a fight weekend stays together. */
function getWeekStart(time: number): number {
  const day = new Date(time);
  day.setDate(day.getDate() - ((day.getDay() + 6) % 7));
  return day.setHours(0, 0, 0, 0);
}

/** The label key of each event's group. The first event is featured and has none. */
export function getHeadingKeys(
  events: readonly Pick<ContentItem, 'startDate'>[],
  now: number,
): string[] {
  const thisWeek = getWeekStart(now);
  return events.map(({ startDate = 0 }, index) => {
    if (index === 0) return '';
    return getWeekStart(startDate) === thisWeek ? 'liveThisWeek' : 'later';
  });
}
