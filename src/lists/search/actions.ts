import { createAction } from '#/base/createAction';
import type { NextPageRequest, NextPageSuccess, SearchRequest, SearchSuccess } from './types';

export const LegacySearchActionTypes = {
  FETCH_SEARCH_REQUEST: '[Algolia Search] FETCH_REQUEST',
  FETCH_SEARCH_SUCCESS: '[Algolia Search] FETCH_SUCCESS',
  FETCH_SEARCH_FAILURE: '[Algolia Search] FETCH_FAILURE',
  FETCH_SEARCH_NEXT_PAGE_REQUEST: '[Algolia Search] FETCH_NEXT_PAGE_REQUEST',
  FETCH_SEARCH_NEXT_PAGE_SUCCESS: '[Algolia Search] FETCH_NEXT_PAGE_SUCCESS',
} as const;

const Types = LegacySearchActionTypes;

export const LegacySearchActions = {
  fetchSearchRequest: (request: SearchRequest) => createAction(Types.FETCH_SEARCH_REQUEST, request),
  fetchSearchSuccess: (found: SearchSuccess) => createAction(Types.FETCH_SEARCH_SUCCESS, found),
  fetchSearchFailure: (query: string) => createAction(Types.FETCH_SEARCH_FAILURE, query),
  fetchSearchNextPageRequest: (request: NextPageRequest) =>
    createAction(Types.FETCH_SEARCH_NEXT_PAGE_REQUEST, request),
  fetchSearchNextPageSuccess: (page: NextPageSuccess) =>
    createAction(Types.FETCH_SEARCH_NEXT_PAGE_SUCCESS, page),
};
