import { contentKey, normalizeContentList } from '#/content/transformers/normalizeContent';
import type { ContentId, ContentItem, ContentKey } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { union } from '#/lib/arrays';
import type {
  DetailedWatchlist,
  NormalizedWatchlist,
  StoredWatchlist,
  WatchlistRecord,
} from './types';

type Given = StoredWatchlist | DetailedWatchlist | null | undefined;

const COVER_SIZE = 4;
const TYPES_WITH_COVER: string[] = [
  EContentType.PLAYLIST,
  EContentType.VOD_SEASON,
  EContentType.VOD_SERIES,
];

/** An empty list counts as either kind. */
function holds(record: Given, kind: 'object' | 'string'): boolean {
  if (!record || !('content' in record) || !Array.isArray(record.content)) return false;
  const [first] = record.content;
  return first === undefined || typeof first === kind;
}

export const isDetailedWatchlist = (record: Given): record is DetailedWatchlist =>
  holds(record, 'object');

export const isNormalizedDetailedWatchlist = (record: Given): record is NormalizedWatchlist =>
  holds(record, 'string');

function getImage({ type, coverUrl, thumbnailUrl }: ContentItem): string | undefined {
  if (type === EContentType.VOD) return thumbnailUrl;
  return TYPES_WITH_COVER.includes(type) ? coverUrl : undefined;
}

/** The images that make up a watchlist's cover. */
export const getThumbnails = (items?: ContentItem[]): string[] =>
  (items ?? []).flatMap(item => getImage(item) || []).slice(0, COVER_SIZE);

export function normalizeDetailedWatchlist(record: DetailedWatchlist): {
  contentEntities: Record<ContentKey, ContentItem>;
  watchlist: NormalizedWatchlist;
} {
  const { ids, entities } = normalizeContentList(record.content);
  return { contentEntities: entities, watchlist: { ...record, content: ids } };
}

/** A watchlist whose optimistic addition the API has accepted. */
export function confirmAddition(stored: StoredWatchlist): StoredWatchlist {
  if (!isNormalizedDetailedWatchlist(stored)) return stored;
  const { confirmedContent: _confirmed, ...watchlist } = stored;
  return watchlist;
}

/**
 * A watchlist without an item. `firstPage` is its refetched first page, if there is one; the pages
 * loaded after it are kept, so that the list doesn't jump.
 */
export function removeItem(
  stored: StoredWatchlist,
  removedKey: ContentKey,
  firstPage?: NormalizedWatchlist,
): StoredWatchlist {
  if (!isNormalizedDetailedWatchlist(stored)) return firstPage ?? stored;
  const content = stored.content.filter(key => key !== removedKey);
  if (!firstPage) {
    const { currentVod } = stored;
    const isCurrent = currentVod && contentKey(currentVod.type, currentVod.id) === removedKey;
    return { ...stored, content, currentVod: isCurrent ? undefined : currentVod };
  }
  // The next page is requested after the last item, which must still exist.
  const hasCursor = stored.content.at(-1) !== removedKey || !stored.pagingInfo?.moreDataAvailable;
  const isLonger =
    firstPage.pagingInfo?.moreDataAvailable && content.length > firstPage.content.length;
  if (!isLonger || !hasCursor) return firstPage;
  return {
    ...firstPage,
    content: union(firstPage.content, content),
    pagingInfo: stored.pagingInfo,
  };
}

export function normalizeWatchlistCollection(records: WatchlistRecord[]): {
  entities: Record<string, WatchlistRecord>;
  ids: ContentId[];
} {
  return {
    entities: Object.fromEntries(records.map(record => [record.watchlistExternalId, record])),
    ids: records.map(({ watchlistExternalId }) => watchlistExternalId),
  };
}

export const WatchlistTransformers = {
  getThumbnails,
  normalizeDetailedWatchlist,
  normalizeWatchlistCollection,
};
