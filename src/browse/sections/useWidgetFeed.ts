import { useEffect, useRef } from 'react';
import type { ContentRow } from '#/content/types';
import { WidgetManager } from '#/navigation/widget/WidgetManager';

/** Sends upcoming events to the home-screen widget when the schedule first loads. */
export function useWidgetFeed(isSchedule: boolean, buckets: readonly ContentRow[]): void {
  const items = buckets[0]?.contentList ?? [];
  const hadItems = useRef(items.length > 0);
  useEffect(() => {
    const isNew = items.length > 0 && !hadItems.current;
    hadItems.current = items.length > 0;
    if (!isSchedule || !isNew) return;
    WidgetManager.setLocalisation();
    WidgetManager.setUpcomingEvents(items);
  });
}
