/*
 * Checks the type guards and the watchlist type mapping with small literal inputs. The helpers are
 * pure functions of their arguments, so the cases share no state and can run in any order.
 * Unlisted and missing values are covered along with the matching ones.
 */
import {
  getWatchlistItemType,
  isBucketPoster,
  isContentEPGLive,
  isContentTypeLive,
  isContentTypePlaylist,
  isContentTypeVod,
  isPlaylistImageTypeNone,
} from './vocabulary';

test('groups content types into VOD, live and playlist', () => {
  // VOD_SEASON and EPG end up in no group: membership is an exact match, not a shared prefix.
  const types = ['VOD', 'VOD_VIDEO', 'SEASON_VOD', 'VOD_SEASON', 'LIVE_EVENT', 'EPG', 'PLAYLIST'];
  const kinds = [isContentTypeVod, isContentTypeLive, isContentTypePlaylist];
  expect(kinds.map(isOfKind => types.filter(isOfKind))).toEqual([
    ['VOD', 'VOD_VIDEO', 'SEASON_VOD'],
    ['LIVE_EVENT'],
    ['PLAYLIST'],
  ]);
  expect(kinds.map(isOfKind => isOfKind(undefined))).toEqual([false, false, false]);
});

test('a live event is an EPG channel stream only when it has a channel id', () => {
  // Calling it without an argument leaves the channel id undefined, and 0 is falsy, so both count
  // as no channel.
  const live = (channelId?: number) => ({ type: 'LIVE', programmingInfo: { channelId } });
  expect([live(45), live(0), live(), { type: 'LIVE' }].map(isContentEPGLive)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test('reads the artwork type of a row, with defaults when it is missing', () => {
  const row = { rowTypeData: { playlistImageType: 'TITLE', displayPosters: true } };
  expect([isBucketPoster(row), isPlaylistImageTypeNone(row)]).toEqual([true, false]);
  expect([isBucketPoster({}), isPlaylistImageTypeNone(undefined)]).toEqual([false, true]);
});

// The LIVE row covers the default branch, which returns the type unchanged.
test.each([
  ['VOD_VIDEO', undefined, 'VOD'],
  ['VOD_PLAYLIST', undefined, 'PLAYLIST'],
  ['PLAYLIST', 'SEASON', 'VOD_SEASON'],
  ['SERIES', undefined, 'VOD_SERIES'],
  ['LIVE', undefined, 'LIVE'],
])('a watchlist item of type %s (%s) is reported as %s', (type, playlistType, expected) => {
  expect(getWatchlistItemType(type, playlistType)).toBe(expected);
});
