import type { ContentId, ContentItem, Paging } from '#/content/types';

export interface SeasonSummary {
  id?: number;
  seasonNumber?: number;
  title?: string;
  episodeCount?: number;
}

/** A series as returned by the API. */
export interface Series {
  id: number;
  seasons: SeasonSummary[];
  paging?: Paging;
  title?: string;
  description?: string;
  coverUrl?: string;
  ssai?: { neighbourhood?: string };
  currentVod?: ContentItem;
}

export interface SeriesRequest {
  seriesId: ContentId;
  /** Page size. */
  rpp?: number;
  shouldFetchFirstSeason?: boolean;
}

export type NextSeriesRequest = Omit<SeriesRequest, 'shouldFetchFirstSeason'>;

/** The series data on a series page. */
export interface SeriesPageView {
  id: number;
  seasons: { items: SeasonSummary[]; paging: Paging };
}

export interface SeriesState {
  error: boolean;
  isFetching: boolean;
  isFetchingNext: boolean;
  data: Record<string, Series>;
  /** In insertion order. */
  ids: number[];
}
