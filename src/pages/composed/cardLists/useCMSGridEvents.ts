import { useEffect, useEffectEvent } from 'react';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { GridEvents, SearchEvents } from '#/analytics/events';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';
import { GridVersion } from '#/uikit/elements/vocabulary';
import { getPaginationInfo } from '../../view/getPaginationInfo';

interface GridState {
  viewType?: string;
  query?: string;
  totalCount: number;
  gridVersion?: number;
  hasNextPage?: boolean;
  id?: ContentId;
  fetchedPageSizes?: number[];
  pageTitle?: string;
  isUpdating?: boolean;
  isFetchingNext?: boolean;
}

/** Tracks each page of a grid, and the number of results of a search. */
export function useCMSGridEvents(grid: GridState): void {
  const { viewType, query, totalCount, fetchedPageSizes } = grid;
  const isIdle = grid.isUpdating === false && grid.isFetchingNext === false;

  const trackPage = useEffectEvent((pageSizes: number[]) => {
    const pagination = getPaginationInfo(pageSizes);
    const isTracked = viewType === ViewType.GRID && grid.gridVersion === GridVersion.V2;
    if (!isIdle || !isTracked || !grid.id || !pagination) return;
    const group = { groupId: String(grid.id), groupTitle: grid.pageTitle ?? '' };
    AnalyticsManager.track(GridEvents.PAGE_LOADED, {
      ...group,
      pageNumber: pagination.pageCount,
      itemCount: pagination.pageSizes.at(-1) ?? 0,
    });
    if (grid.hasNextPage) return;
    AnalyticsManager.track(GridEvents.END_REACHED, {
      ...group,
      totalItemsLoaded: pagination.itemCount,
    });
  });
  // The sizes change exactly when a page has loaded; a failed request leaves them alone.
  useEffect(() => {
    if (fetchedPageSizes) trackPage(fetchedPageSizes);
  }, [fetchedPageSizes]);

  useEffect(() => {
    if (viewType !== ViewType.SEARCH || !query) return;
    AnalyticsManager.track(SearchEvents.RESULTS, {
      searchTerm: query,
      searchResultsCount: totalCount,
    });
  }, [viewType, query, totalCount]);
}
