import { useState } from 'react';
import { useSelector } from 'react-redux';
import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { MyListEvents } from '#/analytics/events';
import { dispatch, type RootState } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import type { Paging } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { WatchlistActions } from '../../watchlist/actions';
import { WatchlistSelectors } from '../../watchlist/selectors';
import { SystemDefinedType } from '../../watchlist/vocabulary';
import { WatchlistBody } from './WatchlistBody';

const systemDefinedType = SystemDefinedType.FAVOURITES;

function fetchMyList() {
  dispatch(WatchlistActions.fetchContentBySystemDefinedTypeRequest({ systemDefinedType }));
}

function fetchNextPage(lastSeen: Paging['lastSeen']) {
  dispatch(WatchlistActions.fetchNextContentRequest({ systemDefinedType, lastSeen }));
  AnalyticsManager.track(MyListEvents.MORE_CONTENT, { lastSeen });
}

function MyListPage({ componentId, isBottomTab }: { componentId: string; isBottomTab?: boolean }) {
  const [getWatchlist] = useState(WatchlistSelectors.makeGetWatchlistBySystemDefinedType);
  const watchlist = useSelector((state: RootState) => getWatchlist(state, systemDefinedType));
  return (
    <WatchlistBody
      componentId={componentId}
      emptyState={{ title: LABELS.noResultsMyList, description: LABELS.noResultsMyListDescription }}
      fetch={fetchMyList}
      fetchNext={fetchNextPage}
      isBottomTab={isBottomTab}
      title={getLabel(LABELS.myList)}
      type="MYLIST"
      watchlist={watchlist}
    />
  );
}

/** The system-defined list that every user has. */
export const MyList = withScreenWrapper(MyListPage, { testID: TestIDs.MY_LIST_SCREEN });
