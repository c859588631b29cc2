import type { ContentId, ContentItem, ContentKey } from '#/content/types';

export interface UpNextRequest {
  videoId: ContentId;
  /** The requesting session; without it the response isn't stored. */
  sessionId?: number;
  playlistId?: ContentId;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
  /** Number of videos to fetch on each side. */
  size?: number;
}

/** The adjacent videos, each list in the API's order. */
export interface UpNextResponse {
  precedingVods?: ContentItem[];
  followingVods?: ContentItem[];
  /** In viewing order; takes precedence over the lists above. */
  watchOrder?: { preceding?: ContentItem[]; following?: ContentItem[] };
}

export interface UpNextRecord {
  precedingIds: ContentKey[];
  followingIds: ContentKey[];
  isFetching: boolean;
  error: boolean;
  playlistId: ContentId | null;
  videoId: ContentId | null;
}

/** By session id. */
export type UpNextState = Record<string, UpNextRecord>;
