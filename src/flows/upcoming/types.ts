import type { ContentItem, ContentKey, Paging } from '#/content/types';

export const UpcomingTypes = { UPCOMING_EVENTS: 'upcomingEvents' } as const;
export type UpcomingTypes = (typeof UpcomingTypes)[keyof typeof UpcomingTypes];

export interface UpcomingQuery {
  /** Page number. */
  p?: number;
  /** Page size. */
  rpp?: number;
  bucketId?: string;
  displayGeoblockedLive?: boolean;
}

export interface UpcomingPage {
  events?: ContentItem[];
  page: number;
  totalPages: number;
}

export interface UpcomingState {
  error: boolean;
  ids: ContentKey[];
  /** A first or next page request is in flight. */
  isFetching: boolean;
  paging: Paging;
}

export function hasUpcomingEvents(
  page: UpcomingPage,
): page is UpcomingPage & { events: ContentItem[] } {
  return 'events' in page;
}
