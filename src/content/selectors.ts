/*
 * Reads items, rows, sections, playlists and premieres out of the store and joins them into what
 * screens render. The store keeps items once, by key, while rows, events and tags hold lists of
 * keys; the selectors resolve those keys and overlay favourites, and on request watch progress,
 * which live in other slices. As resolving builds new arrays, results pass through `stableList`,
 * `stableRows` or `createSelector` so that unchanged data keeps its identity. The per-consumer
 * factories exist because some selectors remember their last result and would lose it if consumers
 * with different arguments shared them.
 */
import { createSelector, weakMapMemoize } from 'reselect';
import { lateImports } from '#/base/lateImports';
import type { RootState } from '#/base/store';
import { FavouritesSelectors, getItemWithLatestFavourite } from './favourites';
import { HeartbeatSelectors } from './heartbeats/selectors';
import type { HeartbeatState } from './heartbeats/types';
import { getVodItemWithLatestWatchProgress } from './heartbeats/watchProgress';
import { eventsInitialState, getSectionState, tagInitialState } from './initialState';
import { getVodRelease, getVodReleaseStatus } from './releases';
import { getRecords, getSectionBucketsDenormalized, stableRows } from './sectionRows';
import { type Lists, stableList } from './stableList';
import { calculateTranslateYDistance } from './transformers/cards';
import { normalizeDaygroupWithHistory } from './transformers/history';
import { contentKey } from './transformers/normalizeContent';
import type {
  ContentBucket,
  ContentId,
  ContentItem,
  ContentKey,
  ContentListState,
  ContentRow,
  ContentState,
  SectionState,
} from './types';
import {
  ComputedReleaseType,
  ContentSection,
  EContentType,
  isContentEPG,
  isContentVod,
} from './vocabulary';
import { groupVideosByDay } from './watchedDays';

const getFavourites = FavouritesSelectors.getState;

const getState = (state: RootState): ContentState => state.content;
const getContents = (state: RootState) => state.content.contents;

// Content items

/** `key` is a full content key, or an id when `type` is given. */
function getContentRaw(state: RootState, key: ContentId, type?: string): ContentItem | undefined {
  const contents = getContents(state);
  // With 12 and VOD the first lookup misses and the second finds VOD.12. Unlike `getRecords`, this
  // does not filter out stubs, so the result may lack an id.
  return contents[key] ?? (type ? contents[contentKey(type, key)] : undefined);
}

function getContent(state: RootState, key: ContentId, type?: string): ContentItem | undefined {
  const record = getContentRaw(state, key, type);
  return record && getItemWithLatestFavourite(record, getFavourites(state));
}

const getContentStartDate = (state: RootState, key: ContentId) => getContent(state, key)?.startDate;

/**
 * A second cache beside the default one of `stableList`. The same keys may be read with and
 * without progress, and in a single cache the two results would keep replacing each other.
 */
const listsWithProgress: Lists = new WeakMap();

/** The items for the keys, with the latest watch progress if `heartbeats` is passed. */
function getContentArrayByIds(
  state: RootState,
  keys: ContentKey[],
  heartbeats?: HeartbeatState,
): ContentItem[] {
  const favourites = getFavourites(state);
  // Both overlays work on the record as read from the store, so progress and favourites stay up to
  // date without the item being fetched again.
  const records = getRecords(getState(state), keys).map(record =>
    getItemWithLatestFavourite(getVodItemWithLatestWatchProgress(record, heartbeats), favourites),
  );
  // Without `heartbeats` the last argument is undefined, which selects the default cache. The
  // array is reused only if the caller passes the same `keys` object again, so don't build the
  // keys inline.
  return stableList(keys, records, heartbeats && listsWithProgress);
}

const getContentList = (state: RootState, keys: ContentKey[]): ContentItem[] =>
  getContentArrayByIds(state, keys);

// Rows

/** A row that only has loading or error flags has no id yet and counts as not stored. */
function getBucketById(state: RootState, bucketId: string): ContentBucket | undefined {
  const bucket = getState(state).buckets[bucketId];
  return bucket?.bucketId ? bucket : undefined;
}

/**
 * Reads the raw entry, so a row that has only flags, or no paging yet, gives false and not
 * undefined.
 */
const getBucketCanPaginate = (state: RootState, bucketId: string): boolean =>
  getState(state).buckets[bucketId]?.paging?.moreDataAvailable === true;

function getEPGChannelIdsByBucketId(state: RootState, bucketId: string): ContentId[] {
  const keys = getState(state).buckets[bucketId]?.contentList ?? [];
  return getRecords(getState(state), keys).flatMap(record =>
    isContentEPG(record) && record.channelId !== undefined ? [record.channelId] : [],
  );
}

/** Rows that other domains derive from their own lists. */
function getRowOfList(state: RootState, bucketId: string): ContentRow | undefined {
  // `lateImports` is read inside the cases, at call time, so its entries must be filled in before
  // such a row is first requested, not when this module loads.
  switch (bucketId) {
    case 'LIVE':
      return lateImports.LiveEventSelectors.getBucket(state);
    case 'popularVods':
      return lateImports.PopularSelectors.getVodsState(state);
    case 'popularEvents':
      return lateImports.PopularSelectors.getEventsState(state);
    case 'search':
      return lateImports.SearchSelectors.getBuckets(state)[0];
    default:
      return undefined;
  }
}

/** A row's items except `excludedId`. Falls back to the live events if the row is unknown. */
function getContentsByBucketId(
  state: RootState,
  bucketId: string,
  excludedId?: ContentId,
): ContentRow | null {
  const bucket = getBucketById(state, bucketId);
  const stored = bucket && { ...bucket, contentList: getContentList(state, bucket.contentList) };
  // The order matters: a derived row wins over a stored one with the same id, and the live events
  // are used only when both are missing. An empty search therefore also moves on to the next
  // choice.
  const row =
    getRowOfList(state, bucketId) ?? stored ?? lateImports.LiveEventSelectors.getBucket(state);
  // Ids are compared strictly, so 7 does not exclude an item whose id is the string 7. Without
  // `excludedId` every item stays, as `getRecords` has already dropped those with no id.
  const contentList = row.contentList.filter(record => record.id !== excludedId);
  return contentList.length ? { ...row, contentList } : null;
}

// Sections

const getSection = (state: RootState, section: string): SectionState =>
  getSectionState(getState(state), section);

const getHeroes = (state: RootState, section: string) => getSection(state, section).heroes;

const getSectionCanPaginate = (state: RootState, section: string) =>
  getSection(state, section).paging.moreDataAvailable;

/**
 * Keeps the order of the section's ids and skips ids that have no row. It depends on the whole
 * bucket map, so a change to a row of another section also makes it run again.
 */
const getSectionBucketList = createSelector(
  [
    (state: RootState) => getState(state).buckets,
    (state: RootState, section: string) => getSection(state, section).bucketIds,
  ],
  (buckets, bucketIds): ContentBucket[] => bucketIds.flatMap(bucketId => buckets[bucketId] ?? []),
);

function getTranslateYDistance(
  state: RootState,
  section: string,
  cardHeight: number,
  playlistCardHeight: number,
): number {
  const buckets = getSectionBucketList(state, section);
  // Zero stands for no offset while there are no rows or a card height is still unknown.
  if (!buckets.length || !cardHeight || !playlistCardHeight) return 0;
  return calculateTranslateYDistance(buckets, cardHeight, playlistCardHeight);
}

/** Creates a per-consumer selector whose rows keep their identity until they change. */
function makeGetSectionBucketsDenormalized() {
  // Holds the last result of this one selector. Consumers showing different sections must not
  // share it, or each would overwrite the rows the other one needs for comparison.
  let rows: ContentRow[] = [];
  // The order of the inputs is the parameter order of `getSectionBucketsDenormalized`, to which
  // they are spread below. Moving one would swap flags that all have the same type. An omitted
  // flag arrives as undefined and so takes the default there.
  return createSelector(
    [
      getSectionBucketList,
      getState,
      HeartbeatSelectors.getHeartbeatState,
      (_state: RootState, _section: string, withEPGPlaceholder: boolean) => withEPGPlaceholder,
      (_state: RootState, _section: string, _placeholder: boolean, withHistory?: boolean) =>
        withHistory,
      (
        _state: RootState,
        _section: string,
        _placeholder: boolean,
        _history?: boolean,
        keepContext?: boolean,
      ) => keepContext,
      getFavourites,
    ],
    (...args) => {
      // `getState` changes with every stored item, so this runs often. Comparing with the previous
      // rows is what still returns the old array when nothing in this section changed.
      rows = stableRows(rows, getSectionBucketsDenormalized(...args));
      return rows;
    },
  );
}

const makeGetDayGroups = () =>
  createSelector(
    [
      getSectionBucketList,
      getState,
      (_state: RootState, _section: string, withHistory = false) => withHistory,
      (_state: RootState, _section: string, _history?: boolean, heartbeats?: HeartbeatState) =>
        heartbeats,
    ],
    (buckets, content, withHistory, heartbeats = {}) => {
      // A video listed in two rows appears twice here. Two rows with the same two videos give four
      // entries, which only the history step reduces to two.
      const videos = buckets.flatMap(bucket =>
        getRecords(content, bucket.contentList).filter(isContentVod),
      );
      // History needs the flag, a non-empty `heartbeats` argument and at least one video. The
      // caller has to pass `heartbeats`, since this selector does not read them from the store.
      const hasHistory = withHistory && videos.length > 0 && Object.keys(heartbeats).length > 0;
      return groupVideosByDay(
        hasHistory ? normalizeDaygroupWithHistory(heartbeats, videos) : videos,
      );
    },
  );

// Playlists, events and tags

const getPlaylistBucket = (state: RootState, playlistId: ContentId) =>
  getBucketById(state, contentKey(EContentType.PLAYLIST, playlistId));

/**
 * All playlists share this one section, so the loading and error flags of a playlist are those of
 * the section, not of its own row.
 */
const getPlaylistSection = (state: RootState) => getSection(state, ContentSection.PLAYLIST);

/**
 * Runs only when one of the three inputs changes, so the fallback objects for `metaFields` and
 * `tags` don't cause extra renders.
 */
function describePlaylist(
  bucket: ContentBucket | undefined,
  vods: ContentItem[],
  { isFetching, error }: SectionState,
) {
  const data = bucket && {
    bucketId: bucket.bucketId,
    coverUrl: bucket.coverUrl,
    description: bucket.description,
    id: bucket.id,
    metaFields: bucket.metaFields ?? {},
    name: bucket.name,
    smallCoverUrl: bucket.smallCoverUrl,
    socialSharingDetail: bucket.socialSharingDetail,
    tags: bucket.tags ?? [],
    title: bucket.title,
    videos: { isFetchingNext: bucket.isFetchingNext, paging: bucket.paging, vods },
  };
  return { data: data ?? null, isFetching, error };
}

/**
 * One shared array for rows that are not stored. A new empty array for each call would be a new
 * cache key for `stableList`, and the selector would never settle.
 */
const NO_KEYS: ContentKey[] = [];

const makeGetPlaylistInfoById = () =>
  createSelector(
    [
      getPlaylistBucket,
      (state: RootState, playlistId: ContentId) => {
        const keys = getPlaylistBucket(state, playlistId)?.contentList ?? NO_KEYS;
        // `getRecords` builds a new array on each call. Without `stableList` this input would
        // differ on every state change and the playlist would be rebuilt each time.
        return stableList(keys, getRecords(getState(state), keys));
      },
      getPlaylistSection,
    ],
    describePlaylist,
  );

const getEventList = (state: RootState, eventId: ContentId) =>
  getState(state).events[eventId] ?? eventsInitialState;

const getTagList = (state: RootState, tag: ContentId) =>
  getState(state).tags[tag] ?? tagInitialState;

/**
 * Replaces the keys in the list with the items they stand for and keeps its other fields. An
 * unknown id falls back to a shared initial state, so its keys are the same object on each call.
 */
const makeGetList = (getList: (state: RootState, id: ContentId) => ContentListState) =>
  createSelector(
    [
      getList,
      (state: RootState, id: ContentId) =>
        getContentArrayByIds(state, getList(state, id).contentList),
    ],
    (list, contentList) => ({ ...list, contentList }),
  );

// Premieres

interface Premiere {
  video: ContentItem;
  /**
   * Milliseconds since the epoch, as they are compared with `Date.now()`.
   */
  scheduleAt: number;
  finishAt: number;
}

/**
 * Cached by the contents object, so the scan runs once for each new version of the contents,
 * however many consumers ask.
 */
const findPremieres = weakMapMemoize((contents: ContentState['contents']): Premiere[] =>
  Object.values(contents).flatMap(video => {
    // Early exit: this scans all content on every change, and few videos have a premiere.
    if (getVodRelease(video)?.type !== ComputedReleaseType.PREMIERE) return [];
    const { isPremiereVod, scheduleAt, finishAt } = getVodReleaseStatus(video);
    // Both times must be known, so a premiere without a duration, which has no end, is left out.
    return isPremiereVod && scheduleAt && finishAt ? [{ video, scheduleAt, finishAt }] : [];
  }),
);

/** Premieres sorted by their next start or end; finished ones come last. */
function getUpcomingPremiereVods(state: RootState): ContentItem[] {
  // The order depends on the clock as well as on the state, so the sorting is repeated on each
  // call and only the scan is cached.
  const now = Date.now();
  const premieres = findPremieres(getContents(state));
  // Takes the first of start and end that is still ahead. A premiere that began 5 minutes ago and
  // lasts 10 sorts by its end, 5 minutes from now; one that is over gets the largest value and
  // goes last.
  const nextBoundary = ({ scheduleAt, finishAt }: Premiere) =>
    [scheduleAt, finishAt].find(time => now < time) ?? Number.MAX_SAFE_INTEGER;
  // Sorts a copy, because `sort` works in place and the array belongs to the cached scan.
  const sorted = [...premieres].sort((a, b) => nextBoundary(a) - nextBoundary(b));
  // There is no array of keys here, so the function serves as a fixed cache key for this single
  // list.
  return stableList(
    findPremieres,
    sorted.map(({ video }) => video),
  );
}

/**
 * Content selectors. Call a `make…` factory once per mounted component. Factories for selectors
 * that return stored values return the shared selector, which needs no memoisation.
 */
export const ContentSelectors = {
  getState,
  getContents,
  getBucketById,
  getBucketCanPaginate,
  getSection,
  getHeroes,
  getSectionCanPaginate,
  getContent,
  getContentStartDate,
  getContentList,
  getContentArrayByIds,
  getContentsByEventId: makeGetList(getEventList),
  getContentsByTag: makeGetList(getTagList),
  getEPGChannelIdsByBucketId,
  getPlaylistInfoById: makeGetPlaylistInfoById(),
  getSectionBucketsDenormalized,
  getUpcomingPremiereVods,

  // Depends only on the raw record and the favourites, so a change to another item does not
  // compute it again.
  makeGetContent: () =>
    createSelector(
      [getContentRaw, getFavourites],
      (record, favourites) => record && getItemWithLatestFavourite(record, favourites),
    ),
  makeGetSectionBucketsDenormalized,
  makeGetDayGroups,
  makeGetBucketById: () => getBucketById,
  makeGetBucketCanPaginate: () => getBucketCanPaginate,
  makeGetContentStartDate: () => getContentStartDate,
  makeGetContents: () => getContents,
  makeGetContentsByEventId: () => makeGetList(getEventList),
  makeGetContentsByTag: () => makeGetList(getTagList),
  makeGetHeroes: () => getHeroes,
  makeGetPlaylistInfoById,
  makeGetSection: () => getSection,
  makeGetSectionCanPaginate: () => getSectionCanPaginate,
  makeGetState: () => getState,
  // Can be shared because it takes no arguments besides the state and keeps its array stable
  // itself.
  makeGetUpcomingPremiereVods: () => getUpcomingPremiereVods,
  makeGetContentsByBucketId: () => getContentsByBucketId,
  makeGetTranslateYDistance: () => getTranslateYDistance,
};
