import type { ContentId } from '#/content/types';
import type { DownloadExtraData, DownloadStates } from '#/downloads/types';

/** A card's record, or a download that its list marks as one. */
export interface SheetItem {
  id: ContentId;
  type?: string;
  title?: string;
  description?: string;
  /** Seconds. */
  duration?: number;
  favourite?: boolean;
  isDownloadable?: boolean;
  isDownloadItem?: boolean;
  subtitles?: unknown[];
  extraData?: DownloadExtraData;
}

/** What is known of the item's download; an item without one is not downloaded. */
export interface SheetDownload extends SheetItem {
  downloadState: DownloadStates;
  progress?: number;
}
