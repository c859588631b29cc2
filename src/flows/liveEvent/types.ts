import type { ContentId, ContentItem, ContentKey, Paging } from '#/content/types';

export interface LiveEventQuery {
  /** Rows per page. */
  rpp?: number;
  /** Page number; absent for the first page. */
  p?: number;
}

/** One answer of the web service. */
export interface LiveEventPage {
  events: ContentItem[];
  totalResults: number;
  page: number;
  totalPages: number;
}

/** The event that a live message speaks of. */
export interface LiveEventMessage extends Partial<Omit<ContentItem, 'id'>> {
  id?: ContentId;
  /** True when it has just gone live, false when it has ended. */
  live?: boolean;
}

export interface LiveEventChange {
  content: LiveEventMessage;
  /** The event is being watched, so its record and the list follow the message, not only the count. */
  shouldUpdateContent: boolean;
}

export interface LiveEventState {
  error: boolean;
  ids: ContentKey[];
  isFetching: boolean;
  isFetchingNext: boolean;
  /** Can fall below zero, since every message of an ended event lowers it. */
  totalResults: number;
  paging: Paging;
}
