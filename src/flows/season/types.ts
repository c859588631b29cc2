import type { ContentId, ContentItem, Paging } from '#/content/types';

/** A season as returned by the API, with normalised episodes. */
export interface Season {
  id: number;
  episodes: ContentItem[];
  paging?: Paging;
  title?: string;
  seasonNumber?: number;
  episodeCount?: number;
  series?: { seriesId?: number };
  contentRating?: { rating?: string };
}

export interface SeasonRequest {
  seasonId: ContentId;
  /** Page size. */
  rpp?: number;
}

export interface NextSeasonRequest extends SeasonRequest {
  lastSeen?: Paging['lastSeen'];
}

export interface SeasonFavourite {
  /** Episode id. */
  id: ContentId;
  /** True to add to favourites, false to remove. */
  favourite: boolean;
  /** Season id. */
  collectionId: ContentId;
}

export interface SeasonState {
  isFetching: boolean;
  isFetchingNext: boolean;
  error: boolean;
  data: Record<string, Season>;
  /** In insertion order. */
  ids: number[];
}
