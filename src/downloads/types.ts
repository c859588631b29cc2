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

/** What the application tells the phone about a video, to have it back without a connection. */
export interface DownloadExtraData {
  description?: string;
  duration?: number;
  episodeInformation?: EpisodeInformation;
  posterUrl?: string;
}

/** One video on the device, or on its way there; it can stand wherever a video's record can. */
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
  /** Only its order counts. */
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
  /** It is being removed. */
  isDeleting?: boolean;
  /** Seconds; the selectors take it from the video's own record. */
  watchProgress?: number;
}

export interface DownloadSliceState {
  data: Record<string, DownloadRecord>;
  /** In the order in which they are shown. */
  ids: string[];
  isFetching: boolean;
}
