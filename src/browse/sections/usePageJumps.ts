import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { FlatList } from 'react-native';
import type { BucketShortcuts, ContentId, ContentRow, Paging } from '#/content/types';
import { isBucketEPG } from '#/content/vocabulary';
import { Style } from '#/theme/Style';
import { findCategoryScroll } from './findCategoryScroll';
import { useTimers } from './useTimers';

export interface NextPage {
  bucketId?: string;
  lastSeen?: Paging['lastSeen'];
  rpp?: number;
}

interface PageJumpOptions {
  list: RefObject<FlatList<ContentRow> | null>;
  buckets: readonly ContentRow[];
  bucketShortcuts?: BucketShortcuts;
  fetchNext: (page: NextPage) => void;
}

const JUMP_ROWS_PER_PAGE = 20;
const JUMP_CHANNELS_PER_PAGE = 18;
const MEASURE_DELAY = 100;
const CATEGORY_DELAY = 50;

const isSame = (one?: ContentId | null, other?: ContentId | null) => String(one) === String(other);

/** Scrolls from an anchor to its row, fetching the row first if needed. */
function useBucketJump({ list, buckets, bucketShortcuts, fetchNext }: PageJumpOptions) {
  const wanted = useRef<ContentId>(undefined);

  const scrollToBucket = (exid: ContentId, position: number) => {
    const index = buckets.findIndex(bucket => isSame(bucket.exid, exid));
    if (index >= 0) {
      wanted.current = undefined;
      const viewOffset = Style.STATUS_BAR_HEIGHT + Style.TOP_BAR_HEIGHT - Style.GUTTER;
      list.current?.scrollToIndex({ index, animated: true, viewOffset });
      return;
    }
    // Uses the row two positions earlier as the cursor, so the next page contains the target row.
    const cursor = bucketShortcuts?.items[position - 2];
    if (!cursor) return;
    wanted.current = exid;
    fetchNext({ lastSeen: cursor.exid, rpp: JUMP_ROWS_PER_PAGE });
  };

  const goOn = useEffectEvent(() => {
    if (wanted.current !== undefined) scrollToBucket(wanted.current, 0);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: retries when new rows arrive.
  useEffect(() => goOn(), [buckets.length]);
  return scrollToBucket;
}

/** Scrolls to the first channel of a guide category. */
function useCategoryJump({ list, buckets, fetchNext }: PageJumpOptions) {
  const wanted = useRef<ContentId>(undefined);
  const startTimer = useTimers();
  const [guide] = buckets;

  const scrollToCategory = (categoryId: ContentId, position: number) => {
    if (!guide || !isBucketEPG(guide) || guide.isFetchingNext) return;
    const { categories = [], contentList, paging, bucketId } = guide;
    const { isIncomplete, offset } = findCategoryScroll(categories, contentList, categoryId);
    if (isIncomplete && paging?.moreDataAvailable) {
      wanted.current = categoryId;
      fetchNext({ bucketId, rpp: JUMP_CHANNELS_PER_PAGE });
      return;
    }
    if (offset === undefined && position === 0) return;
    wanted.current = undefined;
    if (offset === undefined) return;
    startTimer(() => list.current?.scrollToOffset({ offset, animated: true }), CATEGORY_DELAY);
  };

  const goOn = useEffectEvent(() => {
    if (wanted.current !== undefined) scrollToCategory(wanted.current, 0);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: retries when new channels arrive.
  useEffect(() => goOn(), [guide?.contentList.length]);
  return scrollToCategory;
}

/** Handlers that scroll a page to one of its rows. */
export function usePageJumps(props: PageJumpOptions) {
  const { list, buckets } = props;
  const startTimer = useTimers();
  const countRows = useRef(0);
  useEffect(() => {
    countRows.current = buckets.length;
  }, [buckets.length]);

  /** Scrolls to the estimated offset first, then to the row itself once it is measured. */
  const scrollToUnmeasuredRow = (row: { index: number; averageItemLength: number }) => {
    const { index, averageItemLength } = row;
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: true });
    startTimer(() => {
      if (index < countRows.current) list.current?.scrollToIndex({ index, animated: true });
    }, MEASURE_DELAY);
  };

  return {
    scrollToBucket: useBucketJump(props),
    scrollToCategory: useCategoryJump(props),
    scrollToUnmeasuredRow,
  };
}
