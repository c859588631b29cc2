import type { ContentId, ContentItem, ContentKey, Paging } from '#/content/types';

export interface LiveEventQuery {
  /** Results per page. */
  rpp?: number;
  /** Page number; omitted for the first page. */
  p?: number;
}

/** One page of the API response. */
export interface LiveEventPage {
  events: ContentItem[];
  totalResults: number;
  page: number;
  totalPages: number;
}

/** The event that a live message refers to. */
export interface LiveEventMessage extends Partial<Omit<ContentItem, 'id'>> {
  id?: ContentId;
  /** True when it has just gone live, false when it has ended. */
  live?: boolean;
}

export interface LiveEventChange {
  content: LiveEventMessage;
  /** The event is being watched, so update its item and the list as well as the count. */
  shouldUpdateContent: boolean;
}

export interface LiveEventState {
  error: boolean;
  ids: ContentKey[];
  isFetching: boolean;
  isFetchingNext: boolean;
  /** Can go negative, since every event-ended message decrements it. */
  totalResults: number;
  paging: Paging;
}
