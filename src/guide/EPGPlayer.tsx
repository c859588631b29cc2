import type { RefObject } from 'react';
import type { ContentItem, GuideCategory } from '#/content/types';
import type { VideoEmbedRef } from '#/player/embed/VideoEmbed';
import type { AdConfig } from '#/player/video/types';

export interface EPGPlayerProps {
  adConfig?: AdConfig;
  bucketId: string;
  bucketTitle?: string;
  /** EPG or EPG_NOW_NEXT. */
  bucketType: string;
  categories?: readonly GuideCategory[];
  channels: readonly ContentItem[];
  componentId: string;
  /** Loads more channels. */
  fetchNext: () => void;
  isBucketEPG: boolean;
  /** The page holds nothing else. */
  isBucketListEPGOnly: boolean;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  isSectionFetching: boolean;
  /** How far programmes reach, in milliseconds. */
  maxProgrammeWindow?: number;
  moreDataAvailable?: boolean;
  /** The page's own player, which a channel may be sent to. */
  playerRef: RefObject<VideoEmbedRef | null>;
}

/** The channels of a page's guide row. A page leaves the row out until there is a guide. */
export function EPGPlayer(_props: EPGPlayerProps) {
  return null;
}
