import { patch } from '#/lib/patch';
import { isSameList } from '../stableList';
import { contentKey, normalizeContentList } from '../transformers/normalizeContent';
import type {
  ContentBucket,
  ContentId,
  ContentItem,
  ContentKey,
  ContentState,
  Paging,
  WatchlistEntry,
} from '../types';
import {
  BucketType,
  isContentPlaylist,
  isContentVod,
  isContentVodSeason,
  isContentVodSeries,
} from '../vocabulary';
import { mergeRecords, patchBucket, storeRecords } from './changes';

/** A watchlist from the watchlist domain; its content is either items or their keys. */
export interface WatchlistResponse extends WatchlistEntry {
  content?: (ContentItem | ContentKey)[] | null;
  pagingInfo?: Paging;
}

const holdsKeys = (content: WatchlistResponse['content']): content is ContentKey[] =>
  Array.isArray(content) && (content.length === 0 || typeof content[0] === 'string');

const holdsRecords = (content: WatchlistResponse['content']): content is ContentItem[] =>
  Array.isArray(content) && (content.length === 0 || typeof content[0] === 'object');

const canHaveWatchlists = (record: ContentItem): boolean =>
  isContentVod(record) ||
  isContentVodSeason(record) ||
  isContentVodSeries(record) ||
  isContentPlaylist(record);

/** The first watchlist row mirrors every watchlist change. */
const findWatchlistRow = (state: ContentState): ContentBucket | undefined =>
  Object.values(state.buckets).find(({ type }) => type === BucketType.WATCHLIST);

/** Updates the row optimistically, keeping the confirmed list for a rollback. */
function changeRow(
  state: ContentState,
  change: (keys: ContentKey[]) => ContentKey[],
): ContentState {
  const row = findWatchlistRow(state);
  if (!row) return state;
  const { contentList, confirmedContentList = contentList } = row;
  const changed = change(contentList);
  if (isSameList(changed, contentList)) return state;
  return patchBucket(state, row.bucketId, { contentList: changed, confirmedContentList });
}

/** The most recently added item comes first. */
export const addToWatchlistRow = (
  state: ContentState,
  content: { contentType: string; id: ContentId }[],
): ContentState =>
  changeRow(state, keys => {
    const added = content.map(({ contentType, id }) => contentKey(contentType, id)).reverse();
    return [...added.filter(key => !keys.includes(key)), ...keys];
  });

export const removeFromWatchlistRow = (
  state: ContentState,
  { contentId, contentType }: { contentId: ContentId; contentType: string },
): ContentState =>
  changeRow(state, keys => keys.filter(key => key !== contentKey(contentType, contentId)));

export function confirmWatchlistRow(state: ContentState): ContentState {
  const row = findWatchlistRow(state);
  if (!row?.confirmedContentList) return state;
  return patchBucket(state, row.bucketId, { confirmedContentList: undefined });
}

export function undoWatchlistRow(state: ContentState): ContentState {
  const row = findWatchlistRow(state);
  if (!row?.confirmedContentList) return state;
  return patchBucket(state, row.bucketId, {
    contentList: row.confirmedContentList,
    confirmedContentList: undefined,
  });
}

/**
 * Adds a watchlist entry to each item that the watchlist contains, and to those just added, which its
 * loaded content may lack.
 */
export function addWatchlistEntries(
  state: ContentState,
  watchlist: WatchlistResponse,
  addedKeys: readonly ContentKey[] = [],
): ContentState {
  const { content, systemDefinedType, watchlistExternalId, name } = watchlist;
  const entry = { systemDefinedType, watchlistExternalId, name };
  const changed: Record<ContentKey, ContentItem> = {};
  for (const key of [...(holdsKeys(content) ? content : []), ...addedKeys]) {
    const record = state.contents[key];
    if (!record || !canHaveWatchlists(record)) continue;
    const { watchlists = [] } = record;
    if (watchlists.some(isEntryOf(watchlist))) continue;
    changed[key] = { ...record, watchlists: [...watchlists, entry] };
  }
  return storeRecords(state, changed);
}

/**
 * Removes the watchlist entry from items that the watchlist no longer contains. Unless all its pages
 * are loaded, that is only known of the removed item.
 */
export function removeWatchlistEntries(
  state: ContentState,
  watchlist: WatchlistResponse,
  removedKey?: ContentKey,
): ContentState {
  const { content, pagingInfo } = watchlist;
  const isComplete = holdsKeys(content) && !pagingInfo?.moreDataAvailable;
  const held = new Set(holdsKeys(content) ? content : []);
  const isEntry = isEntryOf(watchlist);
  const changed: Record<ContentKey, ContentItem> = {};
  for (const [key, record] of Object.entries(state.contents)) {
    if (!isComplete && key !== removedKey) continue;
    const { watchlists } = record;
    if (held.has(key) || !canHaveWatchlists(record) || !watchlists?.some(isEntry)) continue;
    changed[key] = patch(record, { watchlists: watchlists.filter(entry => !isEntry(entry)) });
  }
  return storeRecords(state, changed);
}

/** Until a system-defined list is loaded, only its type is known. */
function isEntryOf({ systemDefinedType, watchlistExternalId }: WatchlistEntry) {
  return (entry: WatchlistEntry) =>
    String(entry.watchlistExternalId) === String(watchlistExternalId) ||
    (!!systemDefinedType && entry.systemDefinedType === systemDefinedType);
}

export function mergeWatchlist(state: ContentState, { content }: WatchlistResponse): ContentState {
  return holdsRecords(content)
    ? mergeRecords(state, normalizeContentList(content).entities)
    : state;
}

export function storeWatchlistPage(
  state: ContentState,
  { content }: WatchlistResponse,
): ContentState {
  return holdsRecords(content)
    ? storeRecords(state, normalizeContentList(content).entities)
    : state;
}
