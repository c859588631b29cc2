import { unbuilt } from '#/app/unbuilt';
import type { ContentItem, WatchContext } from '#/content/types';

/** What a detailed card shows of a content item, and what a tap on it does. */
export interface DetailedCardData {
  title?: string;
  description?: string;
  footerInfo?: string;
  thumbnailUrl?: string;
  duration?: number;
  watchProgress?: number;
  isDownloadable?: boolean;
  onPress?: () => void;
}

/** An item with its place in the list. */
export type ListedItem = ContentItem & { itemIndex?: number };

export interface DetailedCardSource {
  item: ContentItem;
  artworkPriority?: readonly string[];
  componentId?: string;
  contentContext?: WatchContext[];
  bucketTitle?: string;
  itemIndex?: number;
  onPressVod?: (item: ListedItem) => void;
  /** Follows whatever the tap does. */
  onPressCallback?: (item: ListedItem) => void;
}

export function transformDetailedCardData(_source: DetailedCardSource): DetailedCardData {
  return unbuilt('transformDetailedCardData');
}
