/*
 * Runs the content selectors against state built by the real content and heartbeat reducers, so
 * that each test covers the path from an action to what a screen reads. Small builders make
 * videos, rows and section pages, and the reducers turn these into keyed records and buckets. Many
 * expectations use toBe or compare object identity, because a selector that returns a new but
 * equal object would make its consumers render again. Tests that compare two states therefore have
 * to use the same selector instance or the same array of keys for both.
 */
import { lateImports } from '#/base/lateImports';
import type { RootState } from '#/base/store';
import { ContentActions } from './actions';
import { getItemsWithLatestFavourites, getViewWithLatestFavourites } from './favourites';
import { HeartbeatActions } from './heartbeats/actions';
import { heartbeatsReducer } from './heartbeats/reducer';
import { contentInitialState, sectionInitialState } from './initialState';
import { contentReducer } from './reducer';
import { ContentSelectors } from './selectors';
import type { ContentItem, ContentRow, ServiceBucket } from './types';

type AnyAction = { type: string; payload?: unknown };

/**
 * Applies the actions in order to the two slices these tests need, starting from the initial state
 * if none is given. Other slices are absent, hence the cast.
 */
const reduce = (state: RootState | undefined, ...actions: AnyAction[]): RootState =>
  actions.reduce(
    ({ content, heartbeats }, action) =>
      ({
        content: contentReducer(content, action),
        heartbeats: heartbeatsReducer(heartbeats, action),
      }) as RootState,
    state ?? ({ content: contentInitialState, heartbeats: {} } as RootState),
  );

const vod = (id: number, fields: Partial<ContentItem> = {}): ContentItem => ({
  id,
  type: 'VOD',
  duration: 600,
  ...fields,
});

/**
 * The `exid` comes back as the `bucketId` of the stored row. `fields` is spread last, so it can
 * replace the type, as in a VOD_RESUME row.
 */
const row = (exid: string, contentList: ContentItem[], fields = {}): ServiceBucket => ({
  exid,
  type: 'VOD_VIDEO',
  contentList,
  paging: { lastSeen: null, moreDataAvailable: false },
  ...fields,
});

const section = (...buckets: ServiceBucket[]) =>
  ContentActions.fetchContentSuccess({
    section: 'home',
    buckets,
    paging: { lastSeen: null, moreDataAvailable: false },
  });

const watch = (id: number, progress = 60) =>
  HeartbeatActions.update({ video: vod(id), beacon: { progress } });

/** Selects the home section's rows the way its screen does. */
const makeGetRows = () => {
  // Created once, outside the returned function, because the selector remembers its last rows. A
  // new selector for each call would have nothing to reuse, and every row would look changed.
  const getRows = ContentSelectors.makeGetSectionBucketsDenormalized();
  return (state: RootState) => getRows(state, 'home', true, true, true);
};
const idsOf = (rows: ContentRow[]) =>
  rows.map(({ bucketId, contentList }) => [bucketId, ...contentList.map(({ id }) => id)]);

describe('with 10,000 items in the store', () => {
  // Ids run from 1 to 10,000 without overlap: row 42 holds 4201 to 4300, so a changed id tells
  // which row must change.
  const rows = Array.from({ length: 100 }, (_row, at) =>
    row(
      `row${at}`,
      Array.from({ length: 100 }, (_video, of) => vod(at * 100 + of + 1)),
    ),
  );
  // One video is already watched, so the rows are merged with history before the tested action
  // too. Otherwise the first progress update would also switch that step on.
  const state = reduce(undefined, section(...rows), watch(9000));

  /** The rows and videos that would re-render after the given actions. */
  const getChanges = (...actions: AnyAction[]) => {
    // One selector must read both states, the old one first, since its result is what the second
    // call compares with.
    const getRows = makeGetRows();
    const before = getRows(state);
    const after = getRows(reduce(state, ...actions));
    // Holds the item objects, not their ids, so an equal copy counts as a change. Rows are
    // compared by position, which works as long as the actions leave the row order alone.
    const known = new Set(before.flatMap(({ contentList }) => contentList));
    const changed = after.filter((each, at) => each !== before[at]);
    const items = changed.flatMap(({ contentList }) =>
      contentList.filter(item => !known.has(item)),
    );
    return {
      rows: changed.map(({ bucketId }) => bucketId),
      items: items.map(({ id }) => id),
      isSameList: after === before,
    };
  };

  test('a progress update changes only the affected row and item', () => {
    const changes = { rows: ['row42'], items: [4242], isSameList: false };
    expect(getChanges(watch(4242))).toEqual(changes);
  });

  test('a favourite changes only the affected row and item', () => {
    const favourite = { id: 77, type: 'VOD', favourite: true };
    const changes = { rows: ['row0'], items: [77], isSameList: false };
    expect(getChanges(ContentActions.favouriteContentSuccess(favourite))).toEqual(changes);
  });

  test('videos that are fetched again change only if their fields did', () => {
    // Puts the next clock reading a second ahead, so that the repeated videos differ in
    // `fetchedAt` even if the test runs within one millisecond.
    jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 1000);
    // Video 5 is sent exactly as before and must keep its old object in row0. Video 105 has a new
    // title, so row1 has to change.
    const repeated = row('more', [vod(5), vod(105, { title: 'Renamed' })]);
    // Stored under another section, the page leaves the rows of `home` as they are. They still see
    // the new records, because items are shared by key across sections.
    const page = { ...section(repeated).payload, section: 'browse' };
    const changes = { rows: ['row1'], items: [105], isSameList: false };
    expect(getChanges(ContentActions.fetchContentSuccess(page))).toEqual(changes);
  });

  test('unrelated actions change nothing', () => {
    // These actions do replace parts of the state, so the selector runs again, but 20,000 is above
    // the highest id on the home screen. The previous array itself must come back.
    const elsewhere = [
      ContentActions.fetchContentRequest({ section: 'browse' }),
      ContentActions.fetchContentByIdSuccess(vod(20_000)),
      watch(20_000),
    ];
    expect(getChanges(...elsewhere)).toEqual({ rows: [], items: [], isSameList: true });
  });
});

describe('section rows', () => {
  test('omits empty rows and tolerates a missing row', () => {
    const state = reduce(undefined, section(row('a', [vod(1)]), row('b', []), row('c', [vod(2)])));
    // Drops row `a` from the buckets while the section still lists its id, which the selector must
    // skip without failing.
    const { a: _lost, ...buckets } = state.content.buckets;
    const getRows = makeGetRows();
    expect(idsOf(getRows(state))).toEqual([
      ['a', 1],
      ['c', 2],
    ]);
    const damaged = { ...state, content: { ...state.content, buckets } };
    expect(idsOf(getRows(damaged))).toEqual([['c', 2]]);
    expect(makeGetRows()(reduce(undefined))).toEqual([]);
  });

  test('continue watching reflects the latest watch activity; live rows have no progress', () => {
    const contentContext: ContentItem['contentContext'] = [];
    // Video 2 is not in the row as sent. Its watch report alone puts it there, ahead of the older
    // video 1.
    const resume = row('r', [vod(1, { contentContext })], { type: 'VOD_RESUME' });
    const live = row('l', [vod(1, { type: 'LIVE' })], { type: 'LIVE' });
    const rows = makeGetRows()(reduce(undefined, section(resume, live), watch(2)));
    expect(idsOf(rows)).toEqual([
      ['r', 2, 1],
      ['l', 1],
    ]);
    expect(rows[1]?.contentList[0]).not.toHaveProperty('watchProgress');
  });

  test('prepends a placeholder when the EPG row is the only row in its section', () => {
    // Programme times are sent as ISO strings but expected back as milliseconds, hence the cast
    // below and `Date.parse` in the expectations.
    const times = { startDate: '2024-01-03T10:00:00.000Z', endDate: '2024-01-03T11:00:00.000Z' };
    const channel = vod(1, { type: 'EPG', categoryId: 3, channelId: 45 });
    const sent = { ...channel, programmes: [times] } as unknown as ContentItem;
    const first = (type: string, ...others: ServiceBucket[]) => {
      const state = reduce(undefined, section(row('g', [sent], { type }), ...others));
      return makeGetRows()(state)[0]?.contentList[0]?.programmes?.[0];
    };
    const startDate = Date.parse(times.startDate);
    // The placeholder ends at the moment the first real programme starts. In the two cases after
    // it no placeholder is added, so the real programme stays first.
    expect(first('EPG')).toMatchObject({ placeholder: true, endDate: startDate });
    expect(first('EPG_NOW_NEXT')).toMatchObject({ startDate });
    expect(first('EPG', row('a', [vod(1)]))).toMatchObject({ startDate });
  });
});

test('finds an item by key, or by id and type', () => {
  const state = reduce(undefined, ContentActions.fetchContentByIdSuccess(vod(12)));
  const { getContent, makeGetContent } = ContentSelectors;
  const record = state.content.contents['VOD.12'];
  expect(record).toBeDefined();
  // With no favourite to apply, the stored object itself is returned, not a copy.
  expect(getContent(state, 'VOD.12')).toBe(record);
  expect(makeGetContent()(state, 12, 'VOD')).toBe(record);
  // An id without a type cannot be turned into a key such as VOD.12, so nothing is found.
  expect(getContent(state, 12)).toBeUndefined();
});

test('returns the same array for a list of keys until one of its items changes', () => {
  const { getContentArrayByIds } = ContentSelectors;
  const state = reduce(undefined, section(row('a', [vod(1), vod(2)])));
  // Declared once because the array object itself identifies the cached list. LIVE.9 is not stored
  // and must be left out of the result.
  const keys = ['VOD.1', 'LIVE.9', 'VOD.2'];
  const list = getContentArrayByIds(state, keys);
  expect(list.map(({ id }) => id)).toEqual([1, 2]);
  // The stub left by a live message doesn't count as an item yet.
  const marked = reduce(state, { type: '[LiveEvent] ADDED_EVENT', payload: { id: 9 } });
  expect(getContentArrayByIds(marked, keys)).toBe(list);

  // Two screens may read the same keys, one of them with the watch progress.
  const watched = reduce(state, watch(2));
  // Reads the same keys with, without and again with progress. If both variants shared one cached
  // list, each read would displace the other and the last two checks would fail.
  const withProgress = getContentArrayByIds(watched, keys, watched.heartbeats);
  expect(withProgress).toMatchObject([{ id: 1 }, { id: 2, watchProgress: 60 }]);
  expect(getContentArrayByIds(watched, keys)).toBe(list);
  expect(getContentArrayByIds(watched, keys, watched.heartbeats)).toBe(withProgress);
});

test('returns playlist data only once its row is stored, not while it is loading', () => {
  const getInfo = ContentSelectors.makeGetPlaylistInfoById();
  const request = { section: 'playlist', bucketId: 'PLAYLIST.4' };
  // The request leaves a row that has loading flags but no id. It must not pass for a playlist, so
  // `data` stays null.
  const loading = reduce(undefined, ContentActions.fetchContentNextPageRequest(request));
  expect(getInfo(loading, 4)).toEqual({ data: null, isFetching: true, error: false });

  const playlist = { id: 4, title: 'Best', vods: [vod(1)] };
  const page = ContentActions.fetchContentSuccess({ section: 'playlist', playlist });
  const state = reduce(loading, page);
  expect(getInfo(state, 4)).toMatchObject({
    data: { bucketId: 'PLAYLIST.4', title: 'Best', metaFields: {}, videos: { vods: [{ id: 1 }] } },
    isFetching: false,
  });
  // A watch report for another video leaves the playlist's inputs untouched, so even the wrapping
  // object must be the same.
  expect(getInfo(reduce(state, watch(9)), 4)).toBe(getInfo(state, 4));
});

test('treats an unknown section as loading', () => {
  const state = reduce(undefined);
  // Every plain object inherits a `constructor` property, so a bare lookup by this name would find
  // a function instead of nothing.
  expect(ContentSelectors.getSection(state, 'constructor')).toBe(sectionInitialState);
  expect(ContentSelectors.getBucketCanPaginate(state, '')).toBe(false);
});

test('groups the history by watch day and lists each video once', () => {
  // Only ten hours apart, but on two local calendar days.
  const [today, yesterday] = [new Date(2024, 0, 4, 9), new Date(2024, 0, 3, 23)].map(Number);
  const videos = [vod(1, { watchedAt: yesterday }), vod(2, { watchedAt: today })];
  const report = { video: vod(1), watchedAt: today };
  const state = reduce(undefined, section(row('a', videos), row('b', videos)));
  const watched = reduce(state, HeartbeatActions.update(report));
  const getDays = ContentSelectors.makeGetDayGroups();
  const sizes = (...args: Parameters<typeof getDays>) =>
    getDays(...args).map(({ videos: { length } }) => length);
  // Without history both rows contribute, so each day holds its video twice. With the report,
  // video 1 moves to today and repeats are dropped, leaving one day with two videos.
  expect(sizes(state, 'home')).toEqual([2, 2]);
  expect(sizes(watched, 'home', true, watched.heartbeats)).toEqual([2]);
});

test('sorts premieres by next start or end, finished ones last', () => {
  const minutes = (count: number) => new Date(Date.now() + count * 60_000).toISOString();
  const premiere = (id: number, start: number, duration?: number) =>
    vod(id, {
      duration,
      premiereRelease: {
        type: 'PREMIERE',
        state: 'READY_FOR_RELEASE',
        scheduledAt: minutes(start),
      },
    });
  // Video 3 is running and ends in 5 minutes, video 1 starts in 10, and video 2 ended 50 minutes
  // ago. Video 4 has no duration, hence no known end, and is left out although it would start
  // first.
  const videos = [
    premiere(1, 10, 600),
    premiere(2, -60, 600),
    premiere(3, -5, 600),
    premiere(4, 1),
  ];
  const state = reduce(undefined, section(row('a', videos)));
  const upcoming = ContentSelectors.getUpcomingPremiereVods(state);
  expect(upcoming.map(({ id }) => id)).toEqual([3, 1, 2]);
  // Storing another video forces a new scan of the contents, yet the same premieres in the same
  // order must give the same array.
  const changed = reduce(state, ContentActions.fetchContentByIdSuccess(vod(9)));
  expect(ContentSelectors.getUpcomingPremiereVods(changed)).toBe(upcoming);
});

test('returns the other items of a row, or the live events if the row is unknown', () => {
  const live = { bucketId: 'LIVE', type: 'LIVE', contentList: [vod(7)] };
  // The selectors look this object up when they are called, so filling it here is enough.
  Object.assign(lateImports, { LiveEventSelectors: { getBucket: () => live } });
  const state = reduce(undefined, section(row('a', [vod(1), vod(2)])));
  const getOthers = ContentSelectors.makeGetContentsByBucketId();
  expect(getOthers(state, 'a', 1)?.contentList).toMatchObject([{ id: 2 }]);
  expect(getOthers(state, 'unknown')).toEqual(live);
  // Excluding the only live event leaves the row empty, which is reported as null.
  expect(getOthers(state, 'LIVE', 7)).toBeNull();
});

test('applies the latest favourites only to the affected items', () => {
  // One id is a number and the other a string. Both must match the favourites, whose keys are
  // strings once they are in an object.
  const items = [{ id: 1 }, { id: '42', favourite: false }];
  // The flag already has this value, so nothing may be copied.
  expect(getItemsWithLatestFavourites(items, { 42: false })).toBe(items);
  const latest = getItemsWithLatestFavourites(items, { 42: true });
  expect(latest).toEqual([{ id: 1 }, { id: '42', favourite: true }]);
  expect(latest[0]).toBe(items[0]);

  // The second element has no items and must pass through as the same object.
  const view = { elements: [{ attributes: { items } }, { attributes: {} }], fallbackCards: [] };
  expect(getViewWithLatestFavourites(view, {})).toBe(view);
  const changed = getViewWithLatestFavourites(view, { 42: true });
  expect(changed.elements[0]).toEqual({ attributes: { items: latest } });
  expect(changed.elements[1]).toBe(view.elements[1]);
});
