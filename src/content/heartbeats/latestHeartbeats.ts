/*
 * Picks the heartbeats to show as last watched, from a state object keyed by content id. Both list
 * builders start from the same newest-first sort, and the second maps the output of the first.
 * Their memoisation is keyed on the state object's identity, so a changed state must be a new
 * object.
 */
import { weakMapMemoize } from 'reselect';
import type { ContentId } from '../types';
import { WatchContextType, WatchStatus } from '../vocabulary';
import { createContextKey } from './createContextKey';
import type { Heartbeat, HeartbeatState } from './types';

const CONTAINERS: string[] = [
  WatchContextType.PLAYLIST,
  WatchContextType.SERIES,
  WatchContextType.WATCHLIST,
];

const latestFirst = (heartbeats: HeartbeatState): Heartbeat[] =>
  Object.values(heartbeats).sort((a, b) => (b.watchedAt ?? 0) - (a.watchedAt ?? 0));

/**
 * Memoised per heartbeat, so the `Date.now()` fallback stays the same for as long as the same
 * object is passed in.
 */
const asCurrentlyWatched = weakMapMemoize(
  (heartbeat: Heartbeat): Heartbeat => ({
    ...heartbeat,
    watchProgress: heartbeat.watchProgress ?? 0,
    watchedAt: heartbeat.watchedAt ?? Date.now(),
    watchStatus: WatchStatus.IN_PROGRESS,
  }),
);

/** The most recent heartbeat of each collection, newest first. */
export const getWatchedLast = weakMapMemoize((heartbeats: HeartbeatState): Heartbeat[] => {
  const contextTimes = new Map<string, number>();
  return latestFirst(heartbeats).filter(({ contentContext, watchedAt }) => {
    if (!contentContext) return false;
    if (!contentContext.length) return watchedAt !== undefined;
    const time = watchedAt ?? 0;
    // Claims the first collection that no newer heartbeat has claimed. With [A] at 300 and [A, B]
    // at 200, the first takes A and the second takes B, so both stay; another [A] at 100 is
    // dropped. The newest-first order makes this work.
    const key = contentContext
      .filter(({ type }) => type !== WatchContextType.SEASON)
      .map(createContextKey)
      .find(candidate => (contextTimes.get(candidate) ?? Number.NEGATIVE_INFINITY) < time);
    if (key !== undefined) contextTimes.set(key, time);
    return key !== undefined;
  });
});

/** Like `getWatchedLast`, but replaces a finished video with the next one. */
export const getLatestHeartbeats = weakMapMemoize((heartbeats: HeartbeatState): Heartbeat[] =>
  getWatchedLast(heartbeats).map(heartbeat => {
    const isFinished = heartbeat.watchStatus === WatchStatus.FULLY_WATCHED;
    const next = isFinished && heartbeat.next ? heartbeats[heartbeat.next] : undefined;
    return next ? asCurrentlyWatched(next) : heartbeat;
  }),
);

/** The latest heartbeat of a playlist, series or watchlist, or that of a single video. */
export function getLatestHeartbeatByTypeAndId(
  heartbeats: HeartbeatState = {},
  type: string,
  id: ContentId,
): Heartbeat | undefined {
  const kind = type.toUpperCase();
  if (!CONTAINERS.includes(kind)) return heartbeats[id];

  const latest = latestFirst(heartbeats).find(({ contentContext }) =>
    contentContext?.some(
      context => context.type.toUpperCase() === kind && String(context.id) === String(id),
    ),
  );
  // A finished video gives way to the entry of its next item, which is undefined if the state has
  // none.
  if (latest?.watchStatus !== WatchStatus.FULLY_WATCHED || !latest.next) return latest;
  return heartbeats[latest.next];
}
