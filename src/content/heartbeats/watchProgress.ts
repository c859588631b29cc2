import { weakMapMemoize } from 'reselect';
import type { ContentItem } from '../types';
import { isContentVod, WatchStatus } from '../vocabulary';
import type { Heartbeat, HeartbeatState } from './types';

export function isHeartbeatInProgress(heartbeat: Heartbeat): boolean {
  return heartbeat.watchStatus === WatchStatus.IN_PROGRESS && heartbeat.watchedAt !== undefined;
}

/** Remembered for each pair, so that a card is drawn anew only when its own video moved on. */
const layProgressOver = weakMapMemoize((item: ContentItem, heartbeat: Heartbeat): ContentItem => {
  const latest = {
    watchProgress: heartbeat.watchProgress || item.watchProgress,
    watchStatus: heartbeat.watchStatus || item.watchStatus,
    watchedAt: heartbeat.watchedAt || item.watchedAt,
    watchPercent: heartbeat.watchPercent || item.watchPercent,
  };
  return { ...item, ...latest };
});

/** A video with its latest watch progress; anything else as it is. */
export function getVodItemWithLatestWatchProgress<Item extends ContentItem | undefined>(
  item: Item,
  heartbeats?: HeartbeatState,
): Item {
  const heartbeat = item && isContentVod(item) ? heartbeats?.[item.id] : undefined;
  return item && heartbeat ? (layProgressOver(item, heartbeat) as Item) : item;
}
