import type { ContentId, ContentItem } from '#/content/types';
import type { VideoRequest } from '#/navigation/navigateToVideo';

/** An item to play. */
export interface PlayableItem extends VideoRequest {
  type: string;
  /** The title of the row that contains the item. */
  bucketTitle?: string;
}

/** An item with the result of its access check. */
export interface VideoParams extends PlayableItem {
  accessLevel?: string;
  localBroadcasters?: ContentItem['localBroadcasters'];
}

/** The position of the tapped card. */
export interface TrackingPayload {
  accessLevel?: string;
  bucketId?: ContentId;
  bucketIndex?: number;
  itemIndex?: number;
}

export interface AccessOptions {
  /** Plays immediately even if the realm enables the interstitial page. */
  skipInterstitial?: boolean;
  /** The tap is tracked only when this is set. */
  trackingPayload?: TrackingPayload;
}
