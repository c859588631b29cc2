import type { ContentId, ContentItem, Paging } from '#/content/types';

/** A season as the web service sends it, its episodes normalised. */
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
  /** The episode. */
  id: ContentId;
  /** Whether it becomes a favourite or ceases to be one. */
  favourite: boolean;
  /** The season. */
  collectionId: ContentId;
}

export interface SeasonState {
  isFetching: boolean;
  isFetchingNext: boolean;
  error: boolean;
  data: Record<string, Season>;
  /** In the order in which they were first stored. */
  ids: number[];
}
