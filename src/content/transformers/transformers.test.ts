/*
 * Tests the transformers through the `ContentTransformers` object, mostly with small literal items
 * built by `vod` and `programme`. The expected values spell out the key formats, the precedence of
 * ids and the order of merged lists that the transformers keep. The schedule tests depend on a
 * fixed clock, which is set before and restored after each of them.
 */
import type { RootState } from '#/base/store';
import { contentInitialState } from '../initialState';
import type { ContentBucket, ContentItem, ProgrammeItem, ServiceBucket } from '../types';
import { ContentTransformers } from './ContentTransformers';

const vod = (id: number, fields: Partial<ContentItem> = {}): ContentItem => ({
  id,
  type: 'VOD',
  ...fields,
});

/**
 * Has a numeric start, so the transformers treat it as already normalised and return it unchanged.
 */
const programme = (id: number, startDate: number, fields = {}): ProgrammeItem => ({
  id,
  startDate,
  endDate: startDate + 10,
  ...fields,
});

const START = '2024-01-03T10:00:00.000Z';
/**
 * A programme as the API sends it: ISO times, a string for `live` and no id.
 */
const onAir = { startDate: START, endDate: '2024-01-03T11:00:00.000Z', live: 'LIVE' };

describe('content items', () => {
  test('keys an EPG channel by category and channel id', () => {
    const channel = vod(1, { type: 'EPG', categoryId: 3, channelId: 45, liveEventId: 9 });
    // The raw id 1 is replaced by category and channel, `3.45`, before the key is built. The
    // missing programme list becomes an empty one.
    const { ids, entities } = ContentTransformers.normalizeContentList([channel]);
    expect(ids).toEqual(['EPG.3.45']);
    expect(entities['EPG.3.45']).toMatchObject({ id: '3.45', eventId: 9, programmes: [] });
  });

  test('sets programmesLoadedFrom on a live event in place, for the player', () => {
    const event = vod(1, { type: 'LIVE', programmingInfo: { currentProgramme: { ...onAir } } });
    // The return value is ignored on purpose: the assertions read the object that was passed in.
    ContentTransformers.normalizeContent(event);
    // The programme has no id, so its start time serves as the id too.
    const id = Date.parse(START);
    expect(event.programmingInfo?.programmesLoadedFrom).toBe(id);
    expect(event.programmingInfo?.programmes).toEqual([
      { id, live: true, startDate: id, endDate: id + 3_600_000 },
    ]);
  });

  test('flags whether a video is downloadable', () => {
    const contentDownload = { permission: 'ALLOWED' };
    expect(ContentTransformers.normalizeContent(vod(1, { contentDownload }), 7)).toMatchObject({
      isDownloadable: true,
      isPremiereVod: false,
      fetchedAt: 7,
    });
  });
});

describe('rows', () => {
  // Sends one row through `normalizeData`, with `bucket` overriding the defaults. `rest` carries
  // the background video flag.
  const store = (bucket: Partial<ServiceBucket>) => {
    const { buckets, contents, ...rest } = ContentTransformers.normalizeData([
      { type: 'VOD_VIDEO', contentList: [vod(1)], ...bucket },
    ]);
    const [id = ''] = buckets.allIds;
    return { id, row: buckets.byId[id], keys: contents.allIds, ...rest };
  };

  // The first three cases go down the order of precedence: `bucketId` before `exid`, then type and
  // name. The number 12 is stored as a string. The last two show a type that is renamed and one
  // that is kept.
  test.each([
    [{ bucketId: 'b1', exid: 'e1' }, 'b1', 'VOD'],
    [{ exid: 12 }, '12', 'VOD'],
    [{ name: 'Top picks' }, 'VOD_VIDEO.Top picks', 'VOD'],
    [{ exid: 'p', type: 'PLAYLISTS' }, 'p', 'VOD_PLAYLIST'],
    [{ exid: 'a', type: 'AD_SOURCE' }, 'a', 'AD_SOURCE'],
  ])('%j is stored as %s', (bucket, bucketId, type) => {
    const { id, row } = store(bucket);
    expect(id).toBe(bucketId);
    expect(row).toMatchObject({ bucketId, type, contentList: ['VOD.1'] });
  });

  test('stores continue-watching items under separate keys', () => {
    const { row, keys } = store({ exid: 'r', type: 'VOD_RESUME' });
    expect(row).toMatchObject({ type: 'VOD', originalType: 'VOD_RESUME' });
    // The same video in an ordinary row would be `VOD.1`, so neither copy replaces the other.
    expect(keys).toEqual(['VOD_RESUME.1']);
  });

  test('an EPG row can enable background video for its section', () => {
    const guide = { exid: 'g', type: 'EPG_NOW_NEXT', backgroundVideoState: 'ENABLED' };
    expect(store(guide).sectionHasBackgroundVideo).toBe(true);
    // The same state on a row of another type has no effect, so both conditions are needed.
    expect(store({ ...guide, type: 'LIVE' }).sectionHasBackgroundVideo).toBe(false);
  });

  test('a playlist without videos has nothing more to fetch', () => {
    const [bucket] = ContentTransformers.transformPlaylistInfoToBuckets({ id: 4, title: 'Best' });
    expect(bucket).toMatchObject({
      bucketId: 'PLAYLIST.4',
      contentList: [],
      paging: { lastSeen: null, moreDataAvailable: false },
    });
  });

  test('calculates the average row height', () => {
    const rows = [{ type: 'VOD' }, { type: 'LIVE' }, { type: 'VOD_PLAYLIST' }];
    // One playlist row at 300 and two others at 200 make 700 over three rows. The quotient is not
    // a whole number, hence the approximate match.
    expect(ContentTransformers.calculateTranslateYDistance(rows, 200, 300)).toBeCloseTo(700 / 3);
  });
});

describe('programmes', () => {
  test('normalising is idempotent', () => {
    const once = ContentTransformers.normalizeEPGProgrammes([onAir]);
    expect(ContentTransformers.normalizeEPGProgrammes(once)).toEqual(once);
  });

  test('merging sorts by start time and keeps the earlier of two with the same id', () => {
    const { mergeProgrammingInfo } = ContentTransformers;
    // Sorting gives starts 10, 40 and 50; the entry at 50 is then dropped because id 1 was already
    // seen at 40. The stored entry wins here although the new one is listed first.
    const merged = mergeProgrammingInfo([programme(1, 50)], [programme(1, 40), programme(2, 10)]);
    expect(merged.map(({ id, startDate }) => [id, startDate])).toEqual([
      [2, 10],
      [1, 40],
    ]);
    expect(mergeProgrammingInfo([], [programme(1, 40)])).toEqual([]);
  });

  test('keeps the existing programmes of a channel and adds new ones', () => {
    const channel = vod(1, { type: 'EPG', channelId: 45, programmes: [programme(1, 40)] });
    // The row also lists `EPG.3.46`, which has no stored item, so the result has no entry for it.
    const state = {
      ...contentInitialState,
      buckets: { g: { contentList: ['EPG.3.45', 'EPG.3.46'] } as ContentBucket },
      contents: { 'EPG.3.45': channel },
    };
    // Id 1 is already on the channel, so the version with another episode is discarded. Id 2 is
    // new and moves to the front because it starts at 10.
    const added = [programme(1, 40, { episode: 'Other' }), programme(2, 10)];
    // Keyed by the channel id alone, not by the content key `EPG.3.45`.
    const channels = { 45: added };
    const extended = ContentTransformers.normalizeEPGProgrammeResponse(state, channels, 'g');
    expect(extended).toEqual({
      'EPG.3.45': { ...channel, programmes: [programme(2, 10), programme(1, 40)] },
    });
  });

  test('converts recordings to videos without duplicates', () => {
    const recorded = { vodId: 7, duration: 60_000, episode: 'Final' };
    // The first and third programmes share recording 7 and yield one video; the second has no
    // recording. The duration 60000 is divided by 1000 and becomes 60.
    const programmes = [programme(1, 1, recorded), programme(2, 2), programme(3, 3, recorded)];
    expect(ContentTransformers.transformEPGContentToVods(vod(1, { programmes }))).toEqual([
      expect.objectContaining({ id: 7, type: 'VOD', duration: 60, title: 'Final' }),
    ]);
  });
});

describe('schedule', () => {
  // Bands depend on the current time, so the clock is held at the afternoon of 3 January 2024.
  // This date and those from `at` are both in local time, which keeps the test independent of the
  // time zone.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 0, 3, 15) }));
  afterEach(() => jest.useRealTimers());

  test('labels the first row of each band', () => {
    const at = (day: number) => new Date(2024, 0, day, 12).getTime();
    const contents = {
      'LIVE.1': vod(1, { type: 'LIVE', startDate: at(4) }),
      'LIVE.2': vod(2, { type: 'LIVE', startDate: at(5) }),
      'LIVE.3': vod(3, { type: 'LIVE', startDate: at(30) }),
    };
    // The cast is enough because `getScheduleSubSections` reads nothing but `content.contents`
    // from the state.
    const state = { content: { ...contentInitialState, contents } } as unknown as RootState;
    const row = (bucketId: string, ...contentList: string[]) =>
      ({ bucketId, contentList }) as ContentBucket;
    // Row `b` falls in the band that `a` has already opened, and `c` is skipped because it has no
    // items. No row is left for `nextWeek`, so that label ends up under the empty id.
    const rows = [row('a', 'LIVE.1'), row('b', 'LIVE.2'), row('c'), row('d', 'LIVE.3')];
    expect(ContentTransformers.getScheduleSubSections(state, rows)).toEqual({
      a: { label: 'liveThisWeek' },
      '': { label: 'nextWeek' },
      d: { label: 'later' },
    });
  });

  test('titles a row with the date of its first item that has one', () => {
    const { getScheduleBucketTitle } = ContentTransformers;
    // The first record has no start date and is passed over; with no dated record at all the title
    // is null.
    const records = [vod(1), vod(2, { startDate: Date.parse(START) })];
    expect(getScheduleBucketTitle('en_US', records)).toBe('Wednesday, January 3, 2024');
    expect(getScheduleBucketTitle('en_US', [vod(1)])).toBeNull();
  });
});

test('a card shows watch progress unless its video is locked', () => {
  const { transformBucketToVideoInfo } = ContentTransformers;
  const video = vod(1, { duration: 600, posterUrl: 'p' });
  expect(transformBucketToVideoInfo(video)).toMatchObject({
    state: 'vod',
    watchProgress: 0,
    posterUrl: 'p',
  });
  // The base video has no progress of its own, so the missing property shows that the default of 0
  // was not applied.
  const locked = transformBucketToVideoInfo({ ...video, accessLevel: 'DENIED' });
  expect(locked.state).toBe('locked');
  expect(locked).not.toHaveProperty('watchProgress');
});

describe('continue watching', () => {
  const inSeries = (id: number) => [{ type: 'SERIES', id }] as ContentItem['contentContext'];
  // With no heartbeats and `onlyProgress` set to false, the row is rebuilt from `records` alone.
  const ids = (records: ContentItem[], keepContext = false) =>
    ContentTransformers.normalizeContentListWithHistory({}, records, false, keepContext).map(
      ({ id }) => id,
    );

  test('shows the latest video of each series that can be resumed', () => {
    const records = [
      vod(1, { contentContext: inSeries(5), watchedAt: 20 }),
      vod(2, { contentContext: inSeries(5), watchedAt: 10 }),
      vod(3, { contentContext: inSeries(6), watchStatus: 'FULLY_WATCHED', next: undefined }),
      vod(4, { contentContext: [], watchStatus: 'FULLY_WATCHED' }),
      vod(5, { contentContext: [] }),
      vod(6),
      vod(5, { contentContext: inSeries(7) }),
      vod(8, { contentContext: [{ type: 'SEASON', id: 1 }] }),
    ];
    // Video 1 claims series 5 at time 20, so 2, watched at 10, is too old. Video 3 is finished and
    // its `next` key is present but undefined, which marks the end of its series. Video 4 is
    // finished, 6 has no context, the second 5 has been seen, and a season alone claims nothing
    // for 8.
    expect(ids(records)).toEqual([1, 5]);
  });

  test('treats different non-numeric ids as different videos', () => {
    // The ids are set after the spread because `vod` takes a number. They are compared as strings;
    // converted to numbers, both would be NaN and count as one video in a set.
    const records = ['a', 'b'].map(id => ({ ...vod(0, { contentContext: [] }), id }));
    expect(ids(records)).toEqual(['a', 'b']);
  });
});
