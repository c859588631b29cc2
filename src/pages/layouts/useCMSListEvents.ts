import { useRef } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { RelatedContentEvents } from '#/analytics/events';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId, ContentItem } from '#/content/types';
import type { ContentView } from '../composed/ContentViewContext';

/** The analytics of a list page's tabs. */
export function useCMSListEvents({
  selectedTab,
  selectedSeasonNumber,
}: Pick<ContentView, 'selectedTab' | 'selectedSeasonNumber'>) {
  const reported = useRef(new Set<ContentId>());
  const isRelated = selectedTab === ViewType.RELATED;
  const seasonTitle =
    selectedTab === ViewType.SEASON
      ? `Interstitial: Season ${selectedSeasonNumber ?? ''}`
      : undefined;
  return {
    bucketTitle: isRelated ? 'Interstitial: Related content' : seasonTitle,

    trackListItemsViewed: (items: ContentItem[]) => {
      for (const { id, title } of isRelated ? items : []) {
        if (reported.current.has(id)) continue;
        reported.current.add(id);
        AnalyticsManager.track(RelatedContentEvents.LOADED, { contentId: id, title });
      }
    },

    trackListItemClick: ({ id, title }: ContentItem) => {
      if (isRelated) AnalyticsManager.track(RelatedContentEvents.CLICK, { contentId: id, title });
    },
  };
}
