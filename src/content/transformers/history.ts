import { weakMapMemoize } from 'reselect';
import { createContextKey } from '../heartbeats/createContextKey';
import { getLatestHeartbeats, getWatchedLast } from '../heartbeats/latestHeartbeats';
import type { Heartbeat, HeartbeatState } from '../heartbeats/types';
import { getVodItemWithLatestWatchProgress } from '../heartbeats/watchProgress';
import type { ContentItem, WatchContext } from '../types';
import { WatchContextType, WatchStatus } from '../vocabulary';

/** Collection types for which continue watching may show more than one video. */
const UNCOUNTED_CONTEXTS: string[] = [WatchContextType.SEASON, WatchContextType.WATCHLIST];

// Memoised, so that a card re-renders only when its own video changes.

const toRowItem = weakMapMemoize(
  (heartbeat: Heartbeat): ContentItem => ({
    ...heartbeat.metadata,
    ...('next' in heartbeat && { next: heartbeat.next }),
    contentContext: heartbeat.contentContext,
    watchProgress: heartbeat.watchProgress,
    watchedAt: heartbeat.watchedAt,
    watchStatus: heartbeat.watchStatus,
  }),
);

const withoutEpisode = weakMapMemoize(
  (item: ContentItem): ContentItem => ({
    ...item,
    contentContext: [],
    episodeInformation: undefined,
  }),
);

const asHistoryItem = weakMapMemoize(
  (item: ContentItem): ContentItem => ({ ...item, contentContext: [], next: undefined }),
);

const mergeWatchProgress = (heartbeats: HeartbeatState, records: ContentItem[]): ContentItem[] =>
  records.map(record => getVodItemWithLatestWatchProgress(record, heartbeats));

const isFinished = ({ watchStatus }: ContentItem) => watchStatus === WatchStatus.FULLY_WATCHED;

/** The last video of a collection was finished, so there is nothing to continue. */
const isAtTheEnd = (item: ContentItem) =>
  isFinished(item) && 'next' in item && (item.next === undefined || item.next === null);

/** Videos to resume: the latest of each playlist and series, then standalone videos. */
function getContinueWatching(candidates: ContentItem[], keepContext: boolean): ContentItem[] {
  const seen = new Set<string>();
  const contextTimes = new Map<string, number>();

  const claimContexts = (contexts: WatchContext[], time: number): boolean => {
    const claimed = contexts
      .filter(({ type }) => !UNCOUNTED_CONTEXTS.includes(type))
      .map(createContextKey)
      .filter(key => (contextTimes.get(key) ?? Number.NEGATIVE_INFINITY) < time);
    for (const key of claimed) contextTimes.set(key, time);
    return claimed.length > 0;
  };

  const items: ContentItem[] = [];
  for (const candidate of candidates) {
    const { contentContext, watchedAt } = candidate;
    const id = String(candidate.id);
    if (seen.has(id) || !contentContext) continue;
    if (!contentContext.length) {
      seen.add(id);
      if (!isFinished(candidate)) items.push(candidate);
    } else if (claimContexts(contentContext, watchedAt ?? 0)) {
      seen.add(id);
      if (!isAtTheEnd(candidate)) items.push(keepContext ? candidate : withoutEpisode(candidate));
    }
  }
  return items;
}

/**
 * Applies the latest watch progress to a row's videos. Regular rows keep their order; the
 * continue-watching row is rebuilt from the most recently watched videos.
 */
export function normalizeContentListWithHistory(
  heartbeats: HeartbeatState,
  records: ContentItem[] = [],
  onlyProgress = true,
  keepContext = false,
): ContentItem[] {
  if (onlyProgress) return mergeWatchProgress(heartbeats, records);
  const watched = getLatestHeartbeats(heartbeats).map(toRowItem);
  return getContinueWatching([...watched, ...records], keepContext);
}

/** The deduplicated watch history, with videos watched since app launch first. */
export function normalizeDaygroupWithHistory(
  heartbeats: HeartbeatState,
  records: ContentItem[] = [],
): ContentItem[] {
  const watched = getWatchedLast(heartbeats).map(toRowItem);
  const byId = new Map<string, ContentItem>();
  for (const item of [...watched, ...mergeWatchProgress(heartbeats, records)]) {
    const id = String(item.id);
    if (!byId.has(id)) byId.set(id, asHistoryItem(item));
  }
  return [...byId.values()];
}
