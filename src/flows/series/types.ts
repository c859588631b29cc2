import type { ContentId, ContentItem, Paging } from '#/content/types';

export interface SeasonSummary {
  id?: number;
  seasonNumber?: number;
  title?: string;
  episodeCount?: number;
}

/** A series as the web service sends it. */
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

/** What a series page shows of the series. */
export interface SeriesPageView {
  id: number;
  seasons: { items: SeasonSummary[]; paging: Paging };
}

export interface SeriesState {
  error: boolean;
  isFetching: boolean;
  isFetchingNext: boolean;
  data: Record<string, Series>;
  /** In the order in which they were first stored. */
  ids: number[];
}
