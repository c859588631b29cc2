import type { ContentItem, ContentKey } from '#/content/types';

export const LegacySearchActionTypes = {
  FETCH_SEARCH_REQUEST: '[Algolia Search] FETCH_REQUEST',
  FETCH_SEARCH_SUCCESS: '[Algolia Search] FETCH_SUCCESS',
  FETCH_SEARCH_FAILURE: '[Algolia Search] FETCH_FAILURE',
  FETCH_SEARCH_NEXT_PAGE_REQUEST: '[Algolia Search] FETCH_NEXT_PAGE_REQUEST',
  FETCH_SEARCH_NEXT_PAGE_SUCCESS: '[Algolia Search] FETCH_NEXT_PAGE_SUCCESS',
} as const;

export interface LegacySearchResultAction {
  type:
    | typeof LegacySearchActionTypes.FETCH_SEARCH_SUCCESS
    | typeof LegacySearchActionTypes.FETCH_SEARCH_NEXT_PAGE_SUCCESS;
  payload: { data: Record<ContentKey, ContentItem> };
}
