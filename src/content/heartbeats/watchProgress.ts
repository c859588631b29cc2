import { weakMapMemoize } from 'reselect';
import type { ContentItem } from '../types';
import { isContentVod, WatchStatus } from '../vocabulary';
import type { Heartbeat, HeartbeatState } from './types';

export function isHeartbeatInProgress(heartbeat: Heartbeat): boolean {
  return heartbeat.watchStatus === WatchStatus.IN_PROGRESS && heartbeat.watchedAt !== undefined;
}

/** Memoised per pair, so that a card re-renders only when its own video's progress changes. */
const mergeWatchProgress = weakMapMemoize(
  (item: ContentItem, heartbeat: Heartbeat): ContentItem => {
    const latest = {
      watchProgress: heartbeat.watchProgress || item.watchProgress,
      watchStatus: heartbeat.watchStatus || item.watchStatus,
      watchedAt: heartbeat.watchedAt || item.watchedAt,
      watchPercent: heartbeat.watchPercent || item.watchPercent,
    };
    return { ...item, ...latest };
  },
);

/** Merges the latest watch progress into a video; other items are returned unchanged. */
export function getVodItemWithLatestWatchProgress<Item extends ContentItem | undefined>(
  item: Item,
  heartbeats?: HeartbeatState,
): Item {
  const heartbeat = item && isContentVod(item) ? heartbeats?.[item.id] : undefined;
  return item && heartbeat ? (mergeWatchProgress(item, heartbeat) as Item) : item;
}
