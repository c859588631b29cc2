import type { ContentItem, ContentKey, Paging } from '#/content/types';

/** Each filter produces one row of results. */
export interface SearchFilterEntry {
  /** The label key of the row's title. */
  label: string;
  /** A filter expression of the search service. */
  content?: string;
}

interface Query {
  query: string;
  /** Selects the localised titles and descriptions. */
  locale?: string;
  facets?: string[];
  facetFilters?: string[];
}

export interface SearchRequest extends Query {
  filters?: SearchFilterEntry[];
}

export interface NextPageRequest extends Query {
  filter?: SearchFilterEntry;
  /** Zero-based. */
  page: number;
}

export interface SearchHit extends ContentItem {
  /** Titles and descriptions by locale, such as "en_US". */
  localisations?: unknown;
}

export interface SearchResponse {
  hits: SearchHit[];
  page: number;
  nbPages: number;
}

export interface SearchResult {
  label: string;
  data: { ids: ContentKey[]; paging: Paging };
}

export type ContentByKey = Record<ContentKey, ContentItem>;

export interface SearchSuccess {
  query: string;
  results: SearchResult[];
  data: ContentByKey;
}

export interface NextPageSuccess {
  result: SearchResult;
  data: ContentByKey;
}

export interface SearchState {
  error: boolean;
  isFetching: boolean;
  isFetchingNext: boolean;
  query: string;
  /** The current search's filters, which its next pages must repeat exactly. */
  filters: SearchFilterEntry[];
  /** One per filter. */
  results: SearchResult[];
}
