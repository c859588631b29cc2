import { useEffect, useRef, useState } from 'react';
import type { FlatListProps } from 'react-native';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { SectionEvents } from '#/analytics/events';
import type { ContentRow } from '#/content/types';
import { getRowTitle } from './getRowTitle';

const viewabilityConfig: FlatListProps<ContentRow>['viewabilityConfig'] = {
  itemVisiblePercentThreshold: 80,
  minimumViewTime: 0,
  waitForInteraction: false,
};

interface SeenRows {
  viewableItems: { item: ContentRow; index?: number }[];
}

/**
 * Tracks each row's first impression. The callback is stable because FlatList doesn't allow it to
 * change.
 */
export function useRowImpressionTracking(isSchedule: boolean) {
  const titles = useRef({ isSchedule });
  useEffect(() => {
    titles.current = { isSchedule };
  }, [isSchedule]);

  const [reports] = useState(() => {
    const reported = new Set<string>();
    const onViewableItemsChanged = ({ viewableItems }: SeenRows) => {
      for (const { item, index } of viewableItems) {
        if (reported.has(item.bucketId)) continue;
        AnalyticsManager.track(SectionEvents.CONTENT_LOADED, {
          id: item.bucketId,
          rowName: getRowTitle(item, titles.current.isSchedule),
          rowPosition: index,
          type: item.type,
        });
        reported.add(item.bucketId);
      }
    };
    return { onViewableItemsChanged, viewabilityConfig };
  });
  return reports;
}
