import type { ContentId, ContentItem, WatchContext } from '#/content/types';

/** What somebody wants to play. Fields that aren't named here reach the player as they are. */
export interface PlayableItem {
  id: ContentId;
  type: string;
  seasonId?: ContentId;
  /** Plays the downloaded copy. */
  shouldPlayOffline?: boolean;
  /** The row that the item stands in. */
  relatedVideoPayload?: { type?: string; id?: ContentId };
  bucketTitle?: string;
  contentContext?: WatchContext[];
  [field: string]: unknown;
}

/** An item with what the check found out about it. */
export interface VideoParams extends PlayableItem {
  accessLevel?: string;
  localBroadcasters?: ContentItem['localBroadcasters'];
  stats?: unknown;
}

/** Where the tapped card stands. */
export interface TrackingPayload {
  accessLevel?: string;
  bucketId?: ContentId;
  bucketIndex?: number;
  itemIndex?: number;
}

export interface AccessOptions {
  skipInterstitial?: boolean;
  /** Without it no tap is tracked. */
  trackingPayload?: TrackingPayload;
}
