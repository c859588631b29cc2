import type { ContentId, EpisodeInformation } from '#/content/types';
import type { EContentType } from '#/content/vocabulary';
import { DownloadStates } from '#/platform/downloads/types';

export { DownloadStates };

/** Video metadata saved with a download for offline use. */
export interface DownloadExtraData {
  description?: string;
  duration?: number;
  episodeInformation?: EpisodeInformation;
  posterUrl?: string;
}

/** A completed or in-progress download; usable wherever a video content item is. */
export interface DownloadRecord {
  id: ContentId;
  type: typeof EContentType.VOD;
  title?: string;
  description?: string;
  /** Seconds. */
  duration?: number;
  downloadState: DownloadStates;
  /** From 0 to 1. */
  progress?: number;
  /** Only used for sorting. */
  downloadTime?: number;
  thumbnailUrl?: string;
  posterUrl?: string;
  subtitles?: { language: string; uri: string; format: string }[];
  url?: string;
  /** Where playback of the stored video left off, in seconds. */
  position?: number;
  extraData?: DownloadExtraData;
  accessLevel?: string;
  availablePurchases?: unknown[];
  favourite?: boolean;
  isDownloadable?: boolean;
  isDeleting?: boolean;
  /** Seconds; selectors copy it from the video's content item. */
  watchProgress?: number;
}

/** Stands for a season or a series in a grouped list: a copy of one of the group's downloads. */
export interface DownloadGroupHeader extends DownloadRecord {
  isGroupHeader: true;
  episodeCount: number;
  hasActiveDownload: boolean;
  /** Only in the header of a whole series. */
  seasonCount?: number;
}

export type DownloadListEntry = (DownloadRecord & { isGroupHeader?: false }) | DownloadGroupHeader;

export interface GroupedDownloads {
  /** By series id, then by season key. */
  organised: Record<string, Record<string, DownloadRecord[]>>;
  /** The downloads that belong to no series. */
  unorganised: DownloadRecord[];
}

export interface DownloadSliceState {
  data: Record<string, DownloadRecord>;
  /** In display order. */
  ids: string[];
  isFetching: boolean;
  /** The last load failed. */
  hasFailed?: boolean;
}
