import type { ContentId, ContentItem } from '#/content/types';
import type { VideoRequest } from '#/navigation/navigateToVideo';

/** What somebody wants to play. */
export interface PlayableItem extends VideoRequest {
  type: string;
  /** The title of the row that the item stands in. */
  bucketTitle?: string;
}

/** An item with what the check found out about it. */
export interface VideoParams extends PlayableItem {
  accessLevel?: string;
  localBroadcasters?: ContentItem['localBroadcasters'];
}

/** Where the tapped card stands. */
export interface TrackingPayload {
  accessLevel?: string;
  bucketId?: ContentId;
  bucketIndex?: number;
  itemIndex?: number;
}

export interface AccessOptions {
  /** Plays at once where the realm would show the video's page first. */
  skipInterstitial?: boolean;
  /** Without it no tap is tracked. */
  trackingPayload?: TrackingPayload;
}
