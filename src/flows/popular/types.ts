/*
 * Describes the popular pages as the API sends them and the rows as the slice keeps them.
 */
import type { ContentItem, ContentKey, Paging } from '#/content/types';

/** Each value is the row's id, its key in the slice and the label key of its title. */
export const PopularTypes = {
  POPULAR_EVENTS: 'popularEvents',
  POPULAR_VODS: 'popularVods',
} as const;
export type PopularTypes = (typeof PopularTypes)[keyof typeof PopularTypes];

interface Page {
  page: number;
  totalPages: number;
}
export interface PopularEventsPage extends Page {
  events: ContentItem[];
}
export interface PopularVodsPage extends Page {
  vods: ContentItem[];
}
export type PopularPage = PopularEventsPage | PopularVodsPage;

export interface PopularResponse {
  popularEvents: PopularEventsPage;
  popularVods: PopularVodsPage;
}

export interface PopularNextPageRequest {
  bucketId: PopularTypes;
  /** Page number. */
  p: number;
  resultsPerPage: number;
}

/**
 * A page plus the row it belongs to, which the saga adds from the request.
 */
export type PopularNextPage = PopularPage & { bucketId: PopularTypes };

export interface PopularRowState {
  error: boolean;
  /**
   * In the order received; a key can occur twice when pages overlap.
   */
  ids: ContentKey[];
  isFetching: boolean;
  isFetchingNext: boolean;
  paging: Paging;
}

export type PopularState = Record<PopularTypes, PopularRowState>;

/**
 * Tests for the key, not its content, so an empty `events` list still counts as an events page.
 */
export function hasPopularEvents(page: PopularPage): page is PopularEventsPage {
  return 'events' in page;
}
