import type { ContentId } from '#/content/types';

/** Times are in milliseconds. */
export interface ExternalEPGQuery {
  fromTs: number;
  toTs: number;
  lastSeen?: ContentId;
  epgId: ContentId;
  rpp: number;
}

export interface ExternalEPGItem {
  id: ContentId;
  /** Milliseconds. */
  startTime: number;
  /** Seconds. */
  duration: number;
  title?: string;
  description?: string;
  location?: string;
  thumbnailImage?: string;
}

export interface ExternalEPGResponse {
  epg?: (Omit<ExternalEPGItem, 'id'> & { videoID: ContentId })[];
  pagingResponse?: { moreDataAvailable?: boolean; lastSeen?: ContentId };
}

export interface ExternalEPGState {
  ids: string[];
  data: Record<string, ExternalEPGItem>;
  /** The feed and window of the last first-page request. */
  epgId?: ContentId;
  fromTs: number;
  toTs: number;
  canFetchMore: boolean;
  lastSeen?: ContentId;
  isFetching: boolean;
  isFetchingNext: boolean;
  error: boolean;
}

/** In display order. Each value is also the label key of its tab. */
export const ExternalEPGTabs = { TODAY: 'today', TOMORROW: 'tomorrow', LATER: 'later' } as const;
export type ExternalEPGTabs = (typeof ExternalEPGTabs)[keyof typeof ExternalEPGTabs];
