import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { unbuilt } from '#/app/unbuilt';
import type { NoResultsProps } from '#/components/NoResults';
import type { ContentId, ContentItem, ContentRow, WatchContext } from '#/content/types';
import type { AdConfig, RelatedVideoPayload } from '#/player/video/types';

/** A row of a section, or a plain list of items that has no further pages. */
export type SectionListBucket = ContentRow | { contentList: readonly ContentItem[] };

export interface SectionListPureProps {
  /** Only the first is shown. */
  buckets: readonly SectionListBucket[];
  componentId?: string;
  adConfig?: AdConfig;
  contentContext?: WatchContext[];
  playlistId?: ContentId;
  seasonId?: ContentId;
  shouldPlayOffline?: boolean;
  relatedVideoPayload?: RelatedVideoPayload;
  fetch?: () => void;
  fetchNext?: (bucketId: string) => void;
  isFetching?: boolean;
  isFetchingNext?: boolean;
  noResults?: NoResultsProps;
  enableRefresh?: boolean;
  shouldFetchMore?: boolean;
  /** One column only, when false. */
  shouldSupportMultiRows?: boolean;
  /** Keeps its columns however the device is held. */
  disableRotation?: boolean;
  /** In place of the cards. */
  renderItem?: (info: { item: ContentItem; index: number }) => ReactElement | null;
  EmptyListComponent?: ReactNode;
  ItemSeparatorComponent?: React.ComponentType;
  ListHeaderComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  drawBehindTopBar?: boolean;
  keyboardDismissMode?: 'none' | 'interactive' | 'on-drag';
  removeClippedSubviews?: boolean;
  scrollEnabled?: boolean;
  testID?: string;
}

/** The items of one row as a grid of cards that goes on at its end. */
export function SectionListPure(_props: SectionListPureProps): ReactElement {
  return unbuilt('SectionListPure');
}
