/*
 * Turns a player report into state entries keyed by video id. The report's contexts are first
 * completed with titles and numbers, then used for the watched video's record. That record's
 * status decides whether a second record, for the following item, is added with the same
 * collections. Progress is written both on the heartbeat and into its metadata copy.
 */
import { isoDurationToSeconds } from '#/lib/isoDuration';
import type { ContentItem, EpisodeInformation, WatchContext } from '../types';
import { WatchContextType, WatchStatus } from '../vocabulary';
import type { Heartbeat, HeartbeatState, VodResumableCriteria, WatchReport } from './types';

const DEFAULT_DURATION_SLACK = 'PT5S';
const FALLBACK_DURATION_SLACK_SECONDS = 5;
const DEFAULT_PROGRESS_SLACK = 0.9;

/** Fills in contexts that have only a type and an id. */
export function buildContentContext(
  contexts: WatchContext[],
  episode?: EpisodeInformation,
  playlistTitle?: string,
): WatchContext[] {
  const seriesTitle = episode?.seriesInformation?.title ?? '';
  return contexts.flatMap(({ type, id }): WatchContext[] => {
    switch (type) {
      case WatchContextType.SEASON: {
        const { episodeNumber = 0, seasonNumber = 0 } = episode ?? {};
        return [{ type, id, episodeNumber, seasonNumber, seriesTitle }];
      }
      case WatchContextType.SERIES:
        return [{ type, id, seriesTitle }];
      case WatchContextType.PLAYLIST:
        return [{ type, id, playlistTitle, vodOrder: 0 }];
      case WatchContextType.WATCHLIST:
        return [{ type, id }];
      default:
        // An unknown type yields an empty array, which `flatMap` drops from the result.
        return [];
    }
  });
}

/**
 * A missing or zero duration gives 0 instead of dividing by it.
 */
const getWatchedShare = (position: number, duration?: number): number =>
  duration ? position / duration : 0;

function isFullyWatched(
  position: number,
  duration: number | undefined,
  criteria: VodResumableCriteria = {},
): boolean {
  if (duration === undefined) return false;
  const { durationSlack = DEFAULT_DURATION_SLACK, progressSlack = DEFAULT_PROGRESS_SLACK } =
    criteria;
  const slack = isoDurationToSeconds(durationSlack) ?? FALLBACK_DURATION_SLACK_SECONDS;
  // Either rule is enough. With the defaults, a 1000-second video counts as finished just after
  // 900 seconds through the share, while a 20-second one does from 15 seconds through the slack.
  return position >= duration - slack || getWatchedShare(position, duration) > progressSlack;
}

function withoutReleases(video: ContentItem): ContentItem {
  const { computedReleases, premiereRelease, upcomingReleases, ...metadata } = video;
  return metadata;
}

function getWatchedRecord(report: WatchReport, contentContext: WatchContext[]): Heartbeat {
  const { video, beacon, followingVod } = report;
  const position = beacon?.progress ?? 0;
  const progress = {
    contentContext,
    watchStatus: isFullyWatched(position, video.duration, report.vodResumableCriteria)
      ? WatchStatus.FULLY_WATCHED
      : WatchStatus.IN_PROGRESS,
    watchedAt: report.watchedAt ?? Date.now(),
    watchProgress: Math.floor(position),
  };
  const metadata = { ...withoutReleases(video), ...progress };
  // `metadata` is a fresh copy, so the delete leaves the reported video untouched.
  if (!contentContext.length) delete metadata.episodeInformation;
  return {
    ...progress,
    id: video.id,
    watchPercent: getWatchedShare(position, video.duration),
    ...(contentContext.length > 0 && { next: followingVod?.id }),
    metadata,
  };
}

/** The heartbeat that lets continue-watching rows offer the next item instead of a finished one. */
function getFollowingRecord(video: ContentItem, contexts: WatchContext[]): Heartbeat {
  const { watchProgress, duration, watchStatus = WatchStatus.NOT_AVAILABLE, watchedAt } = video;
  // Both values must be non-zero, so the division below can't produce NaN or Infinity.
  const isStarted = !!watchProgress && !!duration;
  // For a finished item this is `false`, and spreading it adds no fields. Otherwise 50 of 120
  // seconds gives 42, rounded up from 41.67.
  const progress = watchStatus !== WatchStatus.FULLY_WATCHED && {
    watchPercent: isStarted ? Math.ceil((watchProgress / duration) * 100) : 0,
    watchProgress: isStarted ? Math.floor(watchProgress) : 0,
  };
  const contentContext = buildContentContext(contexts, video.episodeInformation);
  return {
    id: video.id,
    watchedAt,
    watchStatus,
    ...progress,
    metadata: { ...withoutReleases(video), ...progress, contentContext },
    contentContext,
  };
}

/**
 * Converts a watch report into a heartbeat for the video and, once it is finished, one for the next
 * item.
 */
export function normalizeHeartbeatPayload(report: WatchReport): HeartbeatState {
  const { video, beacon, followingVod } = report;
  const contexts = buildContentContext(
    beacon?.watchContext ?? [],
    video.episodeInformation,
    beacon?.playlistTitle,
  );
  const watched = getWatchedRecord(report, contexts);
  const records = { [video.id]: watched };
  // Outside a collection the following item gets no record, matching the absent `next` on the
  // watched one.
  if (followingVod && contexts.length && watched.watchStatus === WatchStatus.FULLY_WATCHED) {
    records[followingVod.id] = getFollowingRecord(followingVod, contexts);
  }
  return records;
}
