import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { dispatch } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { callConfirmAlert, callErrorAlert } from '#/components/alerts/alerts';
import { withScreenWrapper } from '#/components/frame/withScreenWrapper';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import type { NoResultsProps } from '#/components/NoResults';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { navigate } from '#/navigation/navigate';
import { navigationBar } from '#/navigation/navigationBar';
import { Screens } from '#/navigation/Screens';
import { Style } from '#/theme/Style';
import { showWatchlistSheet } from '../../sheets/showWatchlistSheet';
import { WatchlistActions } from '../../watchlist/actions';
import { WatchlistSelectors } from '../../watchlist/selectors';
import type { WatchlistRecord } from '../../watchlist/types';
import { WatchlistCard } from './WatchlistCard';

interface WatchlistCollectionProps {
  componentId: string;
  isBottomTab?: boolean;
}

const COLUMNS = isTablet ? 3 : 1;

const EMPTY: NoResultsProps = {
  title: LABELS.noWatchlists,
  description: LABELS.noWatchlistsAvailable,
  icon: 'Watchlist',
  actionText: LABELS.create,
  action: () => showWatchlistSheet(),
};
/** The list adds Retry, and the offline message when there is no connection. */
const FAILED: NoResultsProps = { title: LABELS.sorrySomethingWentWrong };

const fetchWatchlists = () => void dispatch(WatchlistActions.fetchRequest());

function confirmDelete({ watchlistExternalId, ownerExternalId = '', ownership }: WatchlistRecord) {
  const request = { watchlistExternalId, ownerExid: ownerExternalId, ownership };
  callConfirmAlert(
    {
      text: getLabel(LABELS.delete),
      style: 'destructive',
      onPress: () =>
        dispatch(
          WatchlistActions.deleteRequest({
            ...request,
            onError: error => callErrorAlert(error, 'watchlist'),
          }),
        ),
    },
    getLabel(LABELS.removeWatchlistTitle),
    getLabel(LABELS.deleteWatchlistPrompt),
  );
}

function WatchlistCollectionPage({ componentId, isBottomTab }: WatchlistCollectionProps) {
  const { error, isFetching, isFetchingNext, pagingInfo, watchlists } = useSelector(
    WatchlistSelectors.getState,
  );
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const shown = isOffline ? [] : watchlists;

  const hasRequested = useFirstFetch(fetchWatchlists);
  useDidUpdateEffect(fetchWatchlists, [isOffline]);
  useEffect(() => {
    // A tab gets its buttons when the root is built.
    if (isBottomTab) return;
    const rightButtons = navigationBar.getRightButtons(componentId, Screens.WATCHLIST_COLLECTION);
    NavigationWrapper.mergeOptions(componentId, { topBar: { rightButtons } });
  }, [componentId, isBottomTab]);

  function fetchNextPage() {
    if (isFetchingNext || !pagingInfo) return;
    dispatch(WatchlistActions.fetchNextRequest({ lastSeen: pagingInfo.lastSeen }));
  }

  const open = ({ watchlistExternalId }: WatchlistRecord) =>
    navigate({ componentId, screen: Screens.WATCHLIST, passProps: { watchlistExternalId } });

  return (
    <EnhancedFlatList
      canFetchMore={!isOffline && pagingInfo?.moreDataAvailable}
      columnWrapperStyle={COLUMNS > 1 && styles.row}
      contentContainerStyle={styles.content}
      data={shown}
      hasNextPageError={!!error}
      isFetching={isFetching || !hasRequested}
      keyExtractor={({ watchlistExternalId }) => String(watchlistExternalId)}
      ListFooterComponentStyle={styles.footer}
      noResults={pagingInfo && !isOffline ? EMPTY : FAILED}
      numColumns={COLUMNS}
      onEndReached={fetchNextPage}
      onRefresh={fetchWatchlists}
      renderItem={({ item, index }) => (
        <WatchlistCard
          onDelete={() => confirmDelete(item)}
          onPress={() => open(item)}
          position={index + 1}
          total={shown.length}
          watchlist={item}
        />
      )}
    />
  );
}

/** The user's watchlists, including those shared with them. */
export const WatchlistCollection = withScreenWrapper(WatchlistCollectionPage, {
  testID: TestIDs.WATCHLIST_COLLECTION_SCREEN,
  topbarOpaque: true,
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: Style.GUTTER, paddingTop: Style.SCREEN_PADDING_TOP },
  // A fixed width keeps an incomplete last row aligned with the others.
  row: {
    gap: Style.GUTTER,
    width: COLUMNS * (Style.WATCHLIST_CARD_WIDTH + Style.GUTTER) - Style.GUTTER,
  },
  // Centred, the error state would grow to the height of the whole list.
  footer: { alignSelf: 'stretch' },
});
