import type { ContentId, EpisodeInformation } from '#/content/types';
import type { EContentType } from '#/content/vocabulary';

export const DownloadStates = {
  NOT_DOWNLOADED: 'NOT_DOWNLOADED',
  DOWNLOADING: 'DOWNLOADING',
  PAUSED: 'PAUSED',
  DOWNLOADED: 'DOWNLOADED',
  ERROR: 'ERROR',
} as const;
export type DownloadStates = (typeof DownloadStates)[keyof typeof DownloadStates];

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
  extraData?: DownloadExtraData;
  accessLevel?: string;
  availablePurchases?: unknown[];
  favourite?: boolean;
  isDownloadable?: boolean;
  isDeleting?: boolean;
  /** Seconds; selectors copy it from the video's content item. */
  watchProgress?: number;
}

export interface DownloadSliceState {
  data: Record<string, DownloadRecord>;
  /** In display order. */
  ids: string[];
  isFetching: boolean;
}
