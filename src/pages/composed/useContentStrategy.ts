import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch } from '#/base/store';
import { ViewType } from '#/content/pageVocabulary';
import type { ContentId, Paging } from '#/content/types';
import { SeriesActions } from '#/flows/series/actions';
import { SeriesSelectors } from '#/flows/series/selectors';
import type { SeasonSummary } from '#/flows/series/types';

export interface ContentStrategy {
  fetch: () => void;
  fetchNext: () => void;
  isFetching: boolean;
  isFetchingNext: boolean;
  items?: SeasonSummary[];
  lastSeen?: Paging['lastSeen'];
  moreDataAvailable?: boolean;
}

const SEASONS_PER_PAGE = 20;

/** How a page type fetches its child content; only series have any. */
export function useContentStrategy({
  id,
  type,
}: {
  id?: ContentId;
  type?: string;
}): ContentStrategy | undefined {
  const dispatch = useDispatch<AppDispatch>();
  const { data, isFetching, isFetchingNext } = useSelector(SeriesSelectors.getState);
  if (type !== ViewType.SERIES) return undefined;

  const series = id === undefined ? undefined : data[id];
  const request = { seriesId: Number(id), rpp: SEASONS_PER_PAGE };
  return {
    fetch: () => dispatch(SeriesActions.fetchRequest(request)),
    fetchNext: () => dispatch(SeriesActions.fetchNextRequest(request)),
    isFetching,
    isFetchingNext,
    items: series?.seasons,
    lastSeen: series?.paging?.lastSeen,
    moreDataAvailable: series?.paging?.moreDataAvailable,
  };
}
