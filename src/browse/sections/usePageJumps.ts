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
const GROWTH_TIMEOUT = 1000;
const CATEGORY_DELAY = 50;

const isSame = (one?: ContentId | null, other?: ContentId | null) => String(one) === String(other);

/**
 * Scrolls a row to just below the top bar. Rows render in batches, so the list may still be too
 * short for that: the jump is repeated for as long as the list keeps growing.
 */
function useRowJump({ list, buckets }: PageJumpOptions) {
  // A ref, because a repeat runs from a timer and the rows may have been refreshed since.
  const rowCount = useRef(0);
  useEffect(() => {
    rowCount.current = buckets.length;
  }, [buckets.length]);
  const jump = useRef<{ index: number; until: number }>(undefined);

  const scrollToRow = (index: number) => {
    if (index >= rowCount.current) return;
    jump.current = { index, until: Date.now() + GROWTH_TIMEOUT };
    const viewOffset = Style.STATUS_BAR_HEIGHT + Style.NAVI_BAR_HEIGHT - Style.GUTTER;
    list.current?.scrollToIndex({ index, animated: true, viewOffset });
  };
  const repeatJump = () => {
    if (jump.current && Date.now() < jump.current.until) scrollToRow(jump.current.index);
  };
  const cancelJump = () => {
    jump.current = undefined;
  };
  return { scrollToRow, repeatJump, cancelJump };
}

/** Scrolls from an anchor to its row, fetching the row first if needed. */
function useBucketJump(
  { buckets, bucketShortcuts, fetchNext }: PageJumpOptions,
  scrollToRow: (index: number) => void,
) {
  const wanted = useRef<ContentId>(undefined);

  const scrollToBucket = (exid: ContentId, position: number) => {
    const index = buckets.findIndex(bucket => isSame(bucket.exid, exid));
    if (index >= 0) {
      wanted.current = undefined;
      scrollToRow(index);
      return;
    }
    // Uses the row two positions earlier as the cursor, so the next page contains the target row.
    const cursor = bucketShortcuts?.items[position - 2];
    if (!cursor) return;
    wanted.current = exid;
    fetchNext({ lastSeen: cursor.exid, rpp: JUMP_ROWS_PER_PAGE });
  };

  const resume = useEffectEvent(() => {
    if (wanted.current !== undefined) scrollToBucket(wanted.current, 0);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: retries when new rows arrive.
  useEffect(() => resume(), [buckets.length]);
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

  const resume = useEffectEvent(() => {
    if (wanted.current !== undefined) scrollToCategory(wanted.current, 0);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: retries when new channels arrive.
  useEffect(() => resume(), [guide?.contentList.length]);
  return scrollToCategory;
}

/** Handlers that scroll a page to one of its rows. */
export function usePageJumps(props: PageJumpOptions) {
  const { list } = props;
  const startTimer = useTimers();
  const { scrollToRow, repeatJump, cancelJump } = useRowJump(props);

  /** Scrolls to the estimated offset first, then to the row itself once it is measured. */
  const scrollToUnmeasuredRow = (row: { index: number; averageItemLength: number }) => {
    const { index, averageItemLength } = row;
    list.current?.scrollToOffset({ offset: index * averageItemLength, animated: true });
    startTimer(repeatJump, MEASURE_DELAY);
  };

  return {
    cancelJump,
    repeatJump,
    scrollToBucket: useBucketJump(props, scrollToRow),
    scrollToCategory: useCategoryJump(props),
    scrollToUnmeasuredRow,
  };
}
