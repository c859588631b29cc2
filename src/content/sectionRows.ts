import { weakMapMemoize } from 'reselect';
import { isDeepEqual } from '#/lib/isDeepEqual';
import { type FavouriteFlags, getItemsWithLatestFavourites } from './favourites';
import type { HeartbeatState } from './heartbeats/types';
import { generatePlaceholderProgramme } from './programmes';
import { isSameList } from './stableList';
import { normalizeContentListWithHistory } from './transformers/history';
import type { ContentBucket, ContentItem, ContentKey, ContentRow, ContentState } from './types';
import { BucketType, isBucketEPG, OriginalBucketType } from './vocabulary';

const ROWS_WITH_PROGRESS: string[] = [
  BucketType.VOD,
  BucketType.WATCHLIST,
  BucketType.CONTENT_HIGHLIGHT,
];

/**
 * Looks up stored items by key. Skips the stubs that a live message leaves for an event not fetched
 * yet: they have no id and nothing to render.
 */
export function getRecords({ contents }: ContentState, keys: ContentKey[]): ContentItem[] {
  return keys.flatMap(key => {
    const record = contents[key];
    return record?.id === undefined ? [] : [record];
  });
}

const withPlaceholder = weakMapMemoize((channel: ContentItem): ContentItem => {
  const [first] = channel.programmes ?? [];
  if (!first) return channel;
  const programmes = [generatePlaceholderProgramme(first), ...(channel.programmes ?? [])];
  return { ...channel, programmes };
});

/** Gives the EPG something to render before each channel's first programme. */
const generateEPGBucketWithPlaceholderProgramme = (row: ContentRow): ContentRow =>
  isBucketEPG(row) ? { ...row, contentList: row.contentList.map(withPlaceholder) } : row;

/** The denormalised rows of a section. Empty rows are omitted. */
export function getSectionBucketsDenormalized(
  buckets: ContentBucket[],
  content: ContentState,
  heartbeats: HeartbeatState,
  withEPGPlaceholder: boolean,
  withHistory = false,
  keepContext = false,
  favourites: FavouriteFlags = {},
): ContentRow[] {
  const hasHistory = withHistory && Object.keys(heartbeats).length > 0;

  const rows = buckets.flatMap((bucket): ContentRow[] => {
    const records = getRecords(content, bucket.contentList);
    const latest =
      hasHistory && ROWS_WITH_PROGRESS.includes(bucket.type)
        ? normalizeContentListWithHistory(
            heartbeats,
            records,
            bucket.originalType !== OriginalBucketType.VOD_RESUME,
            keepContext,
          )
        : records;
    const contentList = getItemsWithLatestFavourites(latest, favourites);
    return contentList.length ? [{ ...bucket, contentList }] : [];
  });

  const [row] = rows;
  const isAlone = rows.length === 1 && row?.type !== BucketType.EPG_NOW_NEXT;
  return withEPGPlaceholder && isAlone ? rows.map(generateEPGBucketWithPlaceholderProgramme) : rows;
}

function isSameRow(a: ContentRow, b: ContentRow): boolean {
  const fields = Object.keys(a) as (keyof ContentRow)[];
  return (
    fields.length === Object.keys(b).length &&
    fields.every(field => field === 'contentList' || a[field] === b[field]) &&
    isSameList(a.contentList, b.contentList)
  );
}

/** A video that a later page lists too is stored again, with only a new `fetchedAt`. */
function keepUnchangedItems(previous: ContentRow, row: ContentRow): ContentRow {
  const contentList = row.contentList.map((item, index) => {
    const before = previous.contentList[index];
    if (!before || before.fetchedAt === item.fetchedAt) return item;
    return isDeepEqual({ ...before, fetchedAt: item.fetchedAt }, item) ? before : item;
  });
  return isSameList(contentList, row.contentList) ? row : { ...row, contentList };
}

/** Reuses unchanged row objects, so that only changed rows re-render. */
export function stableRows(previous: ContentRow[], rows: ContentRow[]): ContentRow[] {
  const known = new Map(previous.map(row => [row.bucketId, row]));
  const kept = rows.map(row => {
    const before = known.get(row.bucketId);
    if (!before) return row;
    const next = keepUnchangedItems(before, row);
    return isSameRow(before, next) ? before : next;
  });
  return isSameList(previous, kept) ? previous : kept;
}
