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
  /** The EPG is the only row on the page. */
  isBucketListEPGOnly: boolean;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  isSectionFetching: boolean;
  /** Time span covered by programmes, in milliseconds. */
  maxProgrammeWindow?: number;
  moreDataAvailable?: boolean;
  /** The page's embedded player, in which a channel can be played. */
  playerRef: RefObject<VideoEmbedRef | null>;
}

/** The channels of a page's EPG row. Renders nothing until the EPG is implemented. */
export function EPGPlayer(_props: EPGPlayerProps) {
  return null;
}
