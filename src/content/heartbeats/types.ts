import type { ContentId, ContentItem, WatchContext } from '../types';

/** The watch progress of one video, and the collections it was watched in. */
export interface Heartbeat {
  id: ContentId;
  /** May be missing on the item that follows a watched one. */
  watchedAt?: number;
  /** Whole seconds. */
  watchProgress?: number;
  /** A fraction for a watched video, a whole percentage for the item that follows one. */
  watchPercent?: number;
  watchStatus: string;
  /**
   * The next item in the collection. The key is missing outside a collection, and present but
   * undefined at the collection's end.
   */
  next?: ContentId;
  metadata: ContentItem;
  contentContext?: WatchContext[];
}

/** Keyed by content id. */
export type HeartbeatState = Record<string, Heartbeat>;

/** The realm's rule for a fully watched video. */
export interface VodResumableCriteria {
  /** An ISO-8601 duration. */
  durationSlack?: string;
  /** A fraction. */
  progressSlack?: number;
}

/** What the player reports when it leaves a video. */
export interface WatchReport {
  video: ContentItem;
  beacon?: {
    /** Seconds. */
    progress?: number;
    watchContext?: WatchContext[];
    playlistTitle?: string;
  };
  followingVod?: ContentItem;
  watchedAt?: number;
  vodResumableCriteria?: VodResumableCriteria;
}
