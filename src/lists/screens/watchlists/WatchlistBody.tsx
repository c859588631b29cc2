import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';
import { ConnectionStateSelector } from '#/base/state/connection/selectors';
import { useCoverSizes } from '#/browse/collections/useCoverSizes';
import { VideoCollection, type VideoCollectionProps } from '#/browse/rows/VideoCollection';
import { SwipeableRowContext } from '#/browse/swipe/SwipeableRowContext';
import { useFirstFetch } from '#/browse/useFirstFetch';
import { ErrorState } from '#/components/ErrorState';
import { Loader } from '#/components/Loader';
import { NoResults } from '#/components/NoResults';
import { useDidUpdateEffect } from '#/components/useDidUpdateEffect';
import type { Paging } from '#/content/types';
import { WatchContextType } from '#/content/vocabulary';
import { uppercase } from '#/labels/uppercase';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { RelatedVideoSource } from '#/player/video/types';
import { type Watchlist, WatchlistSelectors } from '../../watchlist/selectors';
import { getThumbnails } from '../../watchlist/transformers';
import { QuadImage } from './QuadImage';

interface WatchlistBodyProps
  extends Pick<
    VideoCollectionProps,
    'componentId' | 'title' | 'type' | 'onDelete' | 'playlistId' | 'sharingDetail'
  > {
  watchlist?: Watchlist;
  isBottomTab?: boolean;
  /** Label keys. */
  emptyState: { title: string; description: string };
  fetch: () => void;
  fetchNext: (lastSeen: Paging['lastSeen']) => void;
}

/** Loads and shows the content of a watchlist or of My List. */
export function WatchlistBody({
  watchlist,
  isBottomTab,
  emptyState,
  fetch,
  fetchNext,
  ...collectionProps
}: WatchlistBodyProps) {
  const { isFetchingById, isFetchingNextVods } = useSelector(WatchlistSelectors.getNormalizedState);
  const isOffline = useSelector(ConnectionStateSelector.getIsOffline);
  const { width } = useWindowDimensions();
  const { coverHeight } = useCoverSizes();

  const hasRequested = useFirstFetch(fetch);
  useDidUpdateEffect(() => {
    if (!isOffline && !watchlist?.content) fetch();
  }, [isOffline]);

  // The cover has the title; a list without items has no cover.
  const { componentId, title = '' } = collectionProps;
  const text = watchlist?.content?.length === 0 ? uppercase(title) : '';
  useEffect(() => {
    if (!isBottomTab) NavigationWrapper.mergeOptions(componentId, { topBar: { title: { text } } });
  }, [componentId, isBottomTab, text]);

  if (!watchlist?.content) {
    return isFetchingById || !hasRequested ? <Loader /> : <ErrorState onRetry={fetch} />;
  }
  const { content, currentVod, ownerExternalId, pagingInfo, watchlistExternalId } = watchlist;
  if (!content.length) return <NoResults {...emptyState} icon="AddToWatchlist" />;

  const id = String(watchlistExternalId);
  return (
    <SwipeableRowContext.Provider>
      <VideoCollection
        {...collectionProps}
        CoverComponent={
          <QuadImage height={coverHeight} images={getThumbnails(content)} width={width} />
        }
        content={content}
        contentContext={[{ type: WatchContextType.WATCHLIST, id }]}
        currentVod={currentVod}
        isFetching={false}
        isFetchingNext={isFetchingNextVods}
        onEndReached={() => {
          if (pagingInfo?.moreDataAvailable && !isFetchingNextVods) fetchNext(pagingInfo.lastSeen);
        }}
        relatedVideoPayload={{ type: RelatedVideoSource.WATCHLIST, id }}
        watchlistId={watchlistExternalId}
        watchlistOwnerId={ownerExternalId}
      />
    </SwipeableRowContext.Provider>
  );
}
