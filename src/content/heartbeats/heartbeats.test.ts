/*
 * Follows a heartbeat through its life: a watch report is normalised into records keyed by video
 * id, the reducer stores them, and the selectors pick what to continue or merge the progress into
 * items. The fixtures are numbered videos of 600 seconds and one series context, so the ids in the
 * assertions show which video a record belongs to. Reports and states are built by hand, and the
 * functions are called directly without a store.
 */
import { ContentActions } from '../actions';
import type { ContentItem, WatchContext } from '../types';
import { HeartbeatActions } from './actions';
import { getLatestHeartbeatByTypeAndId, getLatestHeartbeats } from './latestHeartbeats';
import { normalizeHeartbeatPayload } from './normalizeHeartbeatPayload';
import { heartbeatsReducer } from './reducer';
import type { Heartbeat, HeartbeatState, WatchReport } from './types';
import { getVodItemWithLatestWatchProgress } from './watchProgress';

const video = (id: number, fields: Partial<ContentItem> = {}): ContentItem => ({
  id,
  type: 'VOD',
  duration: 600,
  ...fields,
});

const episode = (episodeNumber: number) => ({
  episodeNumber,
  seasonNumber: 2,
  seriesInformation: { title: 'Finals' },
});

/**
 * The collections that the episodes below are watched in; it is also the default context of
 * `heartbeat`.
 */
const inSeries: WatchContext[] = [
  { type: 'SEASON', id: 5 },
  { type: 'SERIES', id: 12 },
];

// The columns are the name, the position, the realm's rule, the duration and the expected status.
// Without a rule 541 of 600 seconds counts as watched and 530 does not. Under the realm's rule 540
// is below 95 percent, but within one minute of the end. For the unreadable duration the progress
// slack of 1 remains, which 594 of 600 does not reach.
test.each<[string, number, WatchReport['vodResumableCriteria'], number | undefined, string]>([
  ['close to the end', 596.5, undefined, 600, 'FULLY_WATCHED'],
  ['before nine tenths', 530, undefined, 600, 'IN_PROGRESS'],
  ['after nine tenths', 541, undefined, 600, 'FULLY_WATCHED'],
  ['by the realm', 540, { durationSlack: 'PT1M', progressSlack: 0.95 }, 600, 'FULLY_WATCHED'],
  ['by an unreadable rule', 594, { durationSlack: '?', progressSlack: 1 }, 600, 'IN_PROGRESS'],
  ['a video without an end', 9999, undefined, undefined, 'IN_PROGRESS'],
  ['a video of no length', 0, undefined, 0, 'FULLY_WATCHED'],
])('%s at %d seconds', (_name, progress, vodResumableCriteria, duration, watchStatus) => {
  const report = { video: video(1, { duration }), beacon: { progress }, vodResumableCriteria };
  const record = normalizeHeartbeatPayload(report)[1];
  // The stored position is in whole seconds: 596.5 becomes 596.
  expect(record).toMatchObject({ watchStatus, watchProgress: Math.floor(progress) });
  expect(record?.watchPercent).toBeCloseTo(duration ? progress / duration : 0);
});

// The next episode has been half watched before, 600 of 1200 seconds, and its heartbeat must keep
// that progress and not start from zero.
test('finishing an episode creates a heartbeat for the next one', () => {
  const followingVod = video(2, {
    duration: 1200,
    watchProgress: 600,
    watchStatus: 'IN_PROGRESS',
    episodeInformation: episode(8),
  });
  const report = {
    video: video(1, { episodeInformation: episode(7), computedReleases: [] }),
    beacon: { progress: 600, watchContext: inSeries },
    followingVod,
    watchedAt: 1000,
  };
  const { 1: watched, 2: following } = normalizeHeartbeatPayload(report);
  expect(watched).toMatchObject({ next: 2, watchedAt: 1000, watchStatus: 'FULLY_WATCHED' });
  expect(watched?.metadata).not.toHaveProperty('computedReleases');
  // The season entry takes the episode and season numbers of the following video, hence 8 and not
  // 7; the series entry gets just the title.
  expect(following).toMatchObject({
    watchStatus: 'IN_PROGRESS',
    watchProgress: 600,
    watchPercent: 50,
    contentContext: [
      { type: 'SEASON', id: 5, episodeNumber: 8, seasonNumber: 2, seriesTitle: 'Finals' },
      { type: 'SERIES', id: 12, seriesTitle: 'Finals' },
    ],
  });

  const inProgress = normalizeHeartbeatPayload({
    ...report,
    beacon: { ...report.beacon, progress: 5 },
  });
  // An unfinished episode yields no record for the next one, yet already stores its id in `next`.
  expect(Object.keys(inProgress)).toEqual(['1']);
  expect(inProgress[1]?.next).toBe(2);
});

// The report has a following video but no watch context, so the video is not linked to it even
// though it was finished.
test('outside a collection there is no next item, and the episode information is dropped', () => {
  const records = normalizeHeartbeatPayload({
    video: video(1, { episodeInformation: episode(7) }),
    beacon: { progress: 600 },
    followingVod: video(2),
  });
  expect(Object.keys(records)).toEqual(['1']);
  expect(records[1]).not.toHaveProperty('next');
  expect(records[1]?.metadata).not.toHaveProperty('episodeInformation');
});

test('a report replaces the heartbeat of its video, and favouriting updates it', () => {
  const watched = heartbeatsReducer(undefined, HeartbeatActions.update({ video: video(1) }));
  const favourite = { id: 1, type: 'VOD', favourite: true };
  const flagged = heartbeatsReducer(watched, ContentActions.favouriteContentSuccess(favourite));
  expect(flagged[1]?.metadata.favourite).toBe(true);
  const action = ContentActions.favouriteContentSuccess({ ...favourite, id: 2 });
  // Favouriting a video without a heartbeat must return the same state object, not an equal copy.
  expect(heartbeatsReducer(flagged, action)).toBe(flagged);
  const again = heartbeatsReducer(flagged, HeartbeatActions.update({ video: video(1) }));
  // The new report replaces the whole record, so the flag is gone unless the reported video
  // carries it.
  expect(again[1]?.metadata.favourite).toBeUndefined();
});

const heartbeat = (id: number, fields: Partial<Heartbeat>): Heartbeat => ({
  id,
  watchStatus: 'IN_PROGRESS',
  metadata: video(id),
  contentContext: inSeries,
  ...fields,
});

test('continues a series only from its last watched episode, or the next one', () => {
  const first = heartbeat(1, { watchedAt: 10 });
  const second = heartbeat(2, { watchedAt: 20, next: 3 });
  const alone = heartbeat(4, { watchedAt: 5, contentContext: [] });
  const state: HeartbeatState = { 1: first, 2: second, 4: alone };
  // Videos 1 and 2 share a series, so only the one watched last represents it. Video 4 belongs to
  // no collection and stands for itself.
  expect(getLatestHeartbeats(state)).toEqual([second, alone]);

  const finished = { ...second, watchStatus: 'FULLY_WATCHED' };
  // The finished episode names 3 as its next, but there is no heartbeat for 3 yet, so the finished
  // one stays.
  expect(getLatestHeartbeats({ ...state, 2: finished })[0]).toBe(finished);
  const following = heartbeat(3, { watchStatus: 'NOT_AVAILABLE' });
  // Once video 3 has a heartbeat, it takes over as something to continue from 0, although it was
  // stored as not available.
  expect(getLatestHeartbeats({ ...state, 2: finished, 3: following })[0]).toMatchObject({
    id: 3,
    watchProgress: 0,
    watchStatus: 'IN_PROGRESS',
  });
});

test('finds the heartbeat of a video, and the latest one of a collection', () => {
  const first = heartbeat(1, { watchedAt: 10 });
  const second = heartbeat(2, { watchedAt: 20, watchStatus: 'FULLY_WATCHED', next: 3 });
  // The id may be a string although the keys are numbers, and the next line shows that the case of
  // the type does not matter.
  expect(getLatestHeartbeatByTypeAndId({ 1: first, 2: second }, 'VOD', '1')).toBe(first);
  expect(getLatestHeartbeatByTypeAndId({ 1: first }, 'series', '12')).toBe(first);
  // The latest episode is finished and its next one has no heartbeat; the older, unfinished
  // episode is not used instead.
  expect(getLatestHeartbeatByTypeAndId({ 1: first, 2: second }, 'SERIES', 12)).toBeUndefined();
  expect(getLatestHeartbeatByTypeAndId(undefined, 'SERIES', 12)).toBeUndefined();
});

test('merges progress into videos only, with a stable reference', () => {
  const heartbeats = { 1: heartbeat(1, { watchProgress: 0, watchedAt: 10 }) };
  const item = video(1, { watchProgress: 60 });
  const latest = getVodItemWithLatestWatchProgress(item, heartbeats);
  // The 60 seconds of the item survive the 0 of the heartbeat, while `watchedAt` is taken from the
  // heartbeat.
  expect(latest).toMatchObject({ watchProgress: 60, watchedAt: 10 });
  // The heartbeats are a fresh copy here, so the stable result cannot depend on the identity of
  // that object.
  expect(getVodItemWithLatestWatchProgress(item, { ...heartbeats })).toBe(latest);

  // The first has no heartbeat; the second shares the id of one but is not a video on demand.
  const others = [video(2), video(1, { type: 'LIVE' })];
  expect(others.map(other => getVodItemWithLatestWatchProgress(other, heartbeats))).toEqual(others);
});
