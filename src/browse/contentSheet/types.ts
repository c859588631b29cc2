import type { ContentId } from '#/content/types';
import type { DownloadExtraData, DownloadStates } from '#/downloads/types';

/** A card's content item, or an entry of the downloads list (`isDownloadItem`). */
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

/** The item's download state; NOT_DOWNLOADED if it has no download. */
export interface SheetDownload extends SheetItem {
  downloadState: DownloadStates;
  progress?: number;
}
