import type { ContentId, ContentItem, ContentKey } from '#/content/types';

export interface UpNextRequest {
  videoId: ContentId;
  /** The playback that asks; an answer for nobody is not kept. */
  sessionId?: number;
  playlistId?: ContentId;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
  /** How many videos are wanted on each side. */
  size?: number;
}

/** The videos around one, each list in the web service's order. */
export interface UpNextResponse {
  precedingVods?: ContentItem[];
  followingVods?: ContentItem[];
  /** In the order in which they are to be watched; it beats the lists above. */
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
