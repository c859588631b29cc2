/** An article as returned by the API. */
export interface NewsArticle {
  title?: string;
  description?: string;
  /** Markdown. */
  body?: string;
  thumbnailUrl?: string;
  [field: string]: unknown;
}

export interface NewsItemRequest {
  feedName: string;
  itemId: string | number;
}

export interface NewsItemState {
  data: NewsArticle;
  isFetching: boolean;
  error: boolean;
}
