import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { dispatch } from '#/base/store';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { Loader } from '#/components/Loader';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import type { ContentRow } from '#/content/types';
import { PopularActions } from '#/flows/popular/actions';
import { PopularSelectors } from '#/flows/popular/selectors';
import type { PopularTypes } from '#/flows/popular/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { type SearchPlacement, SearchRows } from './SearchRows';

const RESULTS_PER_PAGE = 5;

/** The landing page of the search screen: popular events and videos. */
export function PopularController(placement: SearchPlacement) {
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const events = useSelector(PopularSelectors.getEventsState);
  const videos = useSelector(PopularSelectors.getVodsState);
  const rows = [events, videos]
    .filter(({ contentList }) => contentList.length > 0)
    .map(row => ({ ...row, rowTypeData: { title: getLabel(row.bucketId) } }));
  const isEmpty = rows.length === 0;

  const fetchIfEmpty = () => {
    if (isEmpty) dispatch(PopularActions.fetchPopularRequest());
  };
  const hasRequested = useFirstFetch(fetchIfEmpty);
  useDidUpdateEffect(() => {
    if (!isOffline) fetchIfEmpty();
  }, [isOffline]);

  function fetchNextPage({ bucketId, paging, isFetchingNext }: ContentRow) {
    if (isFetchingNext) return;
    dispatch(
      PopularActions.fetchPopularNextPageRequest({
        bucketId: bucketId as PopularTypes,
        p: (paging?.page ?? 0) + 1,
        resultsPerPage: RESULTS_PER_PAGE,
      }),
    );
  }

  if (isEmpty && (events.isFetching || videos.isFetching || !hasRequested)) return <Loader />;
  const title = events.error ? LABELS.sorrySomethingWentWrong : undefined;
  return (
    <SearchRows
      {...placement}
      enableRefresh={isEmpty}
      fetch={isRefresh => isRefresh && fetchIfEmpty()}
      noResults={{ title, action: fetchIfEmpty, isFullScreen: false }}
      onRowEndReached={fetchNextPage}
      rows={rows}
    />
  );
}
