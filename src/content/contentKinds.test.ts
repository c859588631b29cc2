/*
 * Pins how content types, rows and cards are classified, using plain objects and no mocks. The
 * cases cover the mapping from type to playback kind, upcoming events, card states, the detection
 * of rows and the endpoint chosen for an item. Many rows of the tables exist for the precedence
 * between rules or for missing fields, so a reordered condition shows up here.
 */
import {
  getBucketsInfo,
  getContentEndpoint,
  getContentType,
  getIsUpcomingEvent,
  getVideoPlaybackState,
  isBucket,
  isBucketNormalized,
  isFirstBucketSpecial,
  isVod,
} from './contentKinds';

test('only known content types have a playback kind', () => {
  expect(isVod('VOD_SEASON')).toBe(true);
  expect(isVod('SEASON_VOD')).toBe(false);
  expect(getContentType('LIVE_EVENT')).toBe('LIVE');
  // 'constructor' is a property that plain objects inherit; it must give null, which a lookup
  // without an own-property check would not.
  for (const type of ['VOD_SERIES', 'EPG', 'constructor', undefined]) {
    expect(getContentType(type)).toBeNull();
  }
});

test.each([
  ['LIVE_EVENT', false, 60_000, true],
  ['LIVE', false, undefined, true],
  ['LIVE', false, -60_000, false],
  ['LIVE', true, 60_000, false],
  ['VOD', false, 60_000, false],
])(
  'an event of type %s, live %p, that starts in %p ms is upcoming: %p',
  (type, live, offset, is) => {
    // An undefined offset stays undefined and stands for an event without a start date. The minute
    // of distance in the other rows keeps the few milliseconds between this line and the check
    // from mattering.
    expect(getIsUpcomingEvent(type, live, offset && Date.now() + offset)).toBe(is);
  },
);

// The fourth row is finished as well as denied, and shows that denied access wins.
test.each([
  [{ type: 'VOD', duration: 600, watchProgress: 600 }, 'vod_ended'],
  [{ type: 'VOD', duration: 600, watchProgress: 599 }, 'vod_started'],
  [{ type: 'VOD', duration: 600, watchProgress: 0 }, 'vod'],
  [{ type: 'VOD', duration: 600, watchProgress: 600, accessLevel: 'DENIED' }, 'locked'],
  [{ type: 'LIVE', live: true }, 'live_started'],
  [{ type: 'LIVE_EVENT' }, 'live_upcoming'],
  [{ type: 'PLAYLIST' }, 'vod'],
])('a card for %j has the state %s', (content, state) => {
  expect(getVideoPlaybackState(content)).toBe(state);
});

describe('rows', () => {
  // Builds one row per number, with that many items: `rowsOf(0, 1, 1)` is an empty row followed by
  // two rows of one item.
  const rowsOf = (...lengths: number[]) =>
    lengths.map(length => ({ type: 'VOD', contentList: Array(length).fill('VOD.1') }));

  test('count as rendered when they have content', () => {
    expect(getBucketsInfo(rowsOf(0, 0, 3, 1))).toEqual({
      totalBuckets: 4,
      renderedBuckets: 2,
      firstBucketIndex: 2,
    });
    // Null, since 0 would point at a real row.
    expect(getBucketsInfo(rowsOf(0)).firstBucketIndex).toBeNull();
  });

  test.each([
    [{ rowTypeData: { rowType: 'INLINE' } }, true],
    [{ rowTypeData: { rowType: 'FEATURED' } }, true],
    [{ rowTypeData: { displayPosters: true } }, true],
    [{ type: 'VOD_PLAYLIST' }, true],
    [{ rowTypeData: { rowType: 'BASIC' } }, false],
    [{ type: 'VOD_PLAYLIST', contentList: [] }, false],
  ])('the first non-empty row, with %j, is special: %p', (fields, isSpecial) => {
    const [empty, row, next] = rowsOf(0, 1, 1);
    const special = { ...row, ...fields };
    // `flatMap` drops what destructuring may leave undefined, for the type checker. In the last
    // case the overrides empty the special row, so the plain `next` row is the first with content
    // and the answer is false.
    expect(isFirstBucketSpecial([empty, special, next].flatMap(bucket => bucket ?? []))).toBe(
      isSpecial,
    );
  });

  test('are distinguished from sections by their fields', () => {
    // The key counts, not its value, so a row whose paging is null is still a row.
    expect(isBucket({ paging: null, type: 'VOD' })).toBe(true);
    expect(isBucket({ paging: null, buckets: [] })).toBe(false);
    expect(isBucket(null)).toBe(false);
  });

  test('are normalised when they reference items by key', () => {
    expect(isBucketNormalized({ contentList: ['VOD.1'] })).toBe(true);
    expect(isBucketNormalized({ contentList: [{ id: 1 }] })).toBe(false);
    expect(isBucketNormalized({ contentList: [] })).toBe(false);
  });
});

test.each([
  ['LIVE_EVENT', 'getPlaybackUrl', '/stream/event'],
  ['LIVE', 'getDataV5', '/manifest/event'],
  ['VOD_PLAYLIST', 'getData', '/vod'],
] as const)('an item of type %s is requested for %s at %s', (type, purpose, path) => {
  expect(getContentEndpoint(type, purpose)).toBe(path);
});
