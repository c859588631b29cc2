import { type ReactNode, type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type {
  FlatList,
  FlatListProps,
  ScrollViewInstance,
  StyleProp,
  ViewStyle,
} from 'react-native';
import { EnhancedFlatList } from '#/components/lists/EnhancedFlatList';
import { PageScroll, PageScrollContext } from '#/components/lists/PageScroll';
import type { NoResultsProps } from '#/components/NoResults';
import type { ContentRow } from '#/content/types';
import { generateId } from '#/lib/generateId';
import { useStableCallback } from '#/lib/useStableCallback';
import { device } from '#/platform/device';
import type { VideoEmbedRef } from '#/player/embed/VideoEmbed';
import type { AdConfig } from '#/player/video/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { BucketListRow } from './BucketListRow';
import { SectionSkeleton } from './SectionSkeleton';
import { useRowImpressionTracking } from './useRowImpressionTracking';

export interface BucketListProps {
  buckets: readonly ContentRow[];
  /** Rendered above the list, outside the scroll area. */
  FixedTopComponent?: ReactNode;
  ListComponentHeader?: ReactNode;
  adConfig?: AdConfig;
  componentId: string;
  canSectionFetchMore: boolean;
  hasNextPageError?: boolean;
  canBucketFetchMore?: (bucketId: string) => boolean;
  fetch: (isRefresh?: boolean) => void;
  fetchNext: (page: { bucketId?: string }) => void;
  /** The only row is an EPG. */
  isBucketListEPGOnly?: boolean;
  isFetching: boolean;
  /** Rows use their date as the title. */
  isSchedule?: boolean;
  /** The page's background colour. */
  gradientColor?: string;
  noResults?: NoResultsProps;
  enableRefresh?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  onContentSizeChange?: () => void;
  onScrollBeginDrag?: () => void;
  onScroll?: FlatListProps<ContentRow>['onScroll'];
  onScrollToIndexFailed?: FlatListProps<ContentRow>['onScrollToIndexFailed'];
  scrollToOverflowEnabled?: boolean;
  /** Receives the list instance. */
  onListRef?: (list: FlatList<ContentRow> | null) => void;
  playerRef: RefObject<VideoEmbedRef | null>;
  shouldFetchOnMount?: boolean;
  /** Whether the loading page is expected to start with a hero. */
  isHeroExpected?: boolean;
}

const makeListKey = () => String(generateId(10));

/**
 * The list's window size in viewport heights, with the excess split above and below. In a browser an
 * off-screen row costs almost nothing, so rows are kept: scrolling back then renders nothing.
 */
const MOUNTED_HEIGHTS = device.isBrowser ? 31 : 5;
/** A browser repaints the page for each batch, however small; rendering the cards is time-sliced. */
const ROWS_PER_BATCH = device.isBrowser ? 10 : 1;
/** Milliseconds between batches of off-screen rows. */
const PACE = 20;

/** The vertical list of a page's rows. */
export function BucketList({
  buckets,
  FixedTopComponent,
  ListComponentHeader,
  adConfig,
  componentId,
  canSectionFetchMore,
  hasNextPageError,
  canBucketFetchMore,
  fetch,
  fetchNext,
  isBucketListEPGOnly = false,
  isFetching,
  isSchedule = false,
  gradientColor,
  noResults,
  enableRefresh = true,
  contentContainerStyle,
  onContentSizeChange,
  onScroll,
  onScrollBeginDrag,
  onScrollToIndexFailed,
  scrollToOverflowEnabled,
  onListRef,
  playerRef,
  shouldFetchOnMount = false,
  isHeroExpected = false,
}: BucketListProps) {
  const [listKey, setListKey] = useState(makeListKey);
  const [isTracking] = useState(() => SupportedFeatures.dynamic.enableCarouselPositionTracking);
  const reports = useRowImpressionTracking(isSchedule);

  const [page] = useState(() => new PageScroll());
  const attachList = (instance: FlatList<ContentRow> | null) => {
    onListRef?.(instance);
    page.attach((instance?.getNativeScrollRef() ?? null) as ScrollViewInstance | null);
  };

  const fetchFirst = useEffectEvent(() => fetch());
  useEffect(() => {
    if (shouldFetchOnMount) fetchFirst();
  }, [shouldFetchOnMount]);

  const guideId = isBucketListEPGOnly ? buckets[0]?.bucketId : undefined;
  const canFetchMore = guideId ? canBucketFetchMore?.(guideId) : canSectionFetchMore;
  // Stable, or each page that arrives would re-render every mounted row.
  const fetchNextPage = useStableCallback((bucketId?: string) =>
    fetchNext({ bucketId: guideId ?? bucketId }),
  );
  const refresh = () => {
    if (!enableRefresh) return;
    fetch(true);
    setListKey(makeListKey());
  };

  if (isFetching && !buckets.length && !ListComponentHeader) {
    return (
      <>
        {FixedTopComponent}
        <SectionSkeleton hasHero={isHeroExpected} />
      </>
    );
  }
  return (
    <PageScrollContext value={{ page, isBehindTopBar: !FixedTopComponent }}>
      {FixedTopComponent}
      <EnhancedFlatList
        alwaysRenderListHeaderComponent
        canFetchMore={canFetchMore}
        contentContainerStyle={contentContainerStyle}
        data={buckets}
        EmptyListComponent={ListComponentHeader ? null : undefined}
        enableRefresh={enableRefresh}
        hasNextPageError={hasNextPageError}
        // The first row appears sooner when rendered alone; the others follow immediately.
        initialNumToRender={1}
        isFetching={isFetching}
        key={listKey}
        keyExtractor={({ bucketId }) => bucketId}
        ListHeaderComponent={ListComponentHeader}
        maxToRenderPerBatch={ROWS_PER_BATCH}
        noResults={noResults}
        onContentSizeChange={() => {
          page.resized.emit();
          onContentSizeChange?.();
        }}
        onEndReached={() => fetchNextPage()}
        onRefresh={refresh}
        onScroll={event => {
          page.onScroll(event);
          onScroll?.(event);
        }}
        onScrollBeginDrag={onScrollBeginDrag}
        onScrollToIndexFailed={onScrollToIndexFailed}
        ref={attachList}
        renderItem={({ item, index }) => (
          <BucketListRow
            adConfig={adConfig}
            bucket={item}
            canFetchMore={canBucketFetchMore?.(item.bucketId) ?? false}
            componentId={componentId}
            fetchNext={fetchNextPage}
            gradientColor={gradientColor}
            isBucketListEPGOnly={isBucketListEPGOnly}
            isSchedule={isSchedule}
            isSectionFetching={isFetching}
            listIndex={index}
            playerRef={playerRef}
          />
        )}
        scrollToOverflowEnabled={scrollToOverflowEnabled}
        updateCellsBatchingPeriod={PACE}
        windowSize={MOUNTED_HEIGHTS}
        {...(isTracking && reports)}
      />
    </PageScrollContext>
  );
}
