import type { ReactElement, ReactNode } from 'react';
import { unbuilt } from '#/app/unbuilt';
import type { NoResultsProps } from '#/components/NoResults';
import type { ContentId, ContentItem, SocialSharingDetail, WatchContext } from '#/content/types';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';
import type { CtaData } from '../heroes/cta';

export interface VideoCollectionProps {
  /** Absent while it is fetched. */
  content?: readonly ContentItem[];
  title?: string;
  description?: string;
  tags?: string[];
  cta?: CtaData;
  coverUrl?: string;
  /** In place of the cover's picture. */
  CoverComponent?: ReactNode;
  /** Stands under the description. */
  HeaderComponent?: ReactNode;
  /** "PLAYLIST", "MYLIST" or "WATCHLIST". */
  type?: string;
  /** The video to go on with. */
  currentVod?: ContentItem;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  noResults?: NoResultsProps;
  onEndReached?: () => void;
  onDelete?: (id: ContentId, type?: string) => void;
  componentId?: string;
  contentContext?: WatchContext[];
  adConfig?: AdConfig;
  relatedVideoPayload: RelatedVideoPayload;
  /** Of a collection that can be shared and played through. */
  playlistId?: ContentId;
  sharingDetail?: SocialSharingDetail;
  bucketTitle?: string;
  seasonId?: ContentId;
  watchlistId?: ContentId;
  watchlistOwnerId?: ContentId;
}

/** The videos of one collection under its cover. */
export function VideoCollection(_props: VideoCollectionProps): ReactElement {
  return unbuilt('VideoCollection');
}
