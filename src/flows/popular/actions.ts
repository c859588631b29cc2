/*
 * Defines the messages between callers, sagas and reducer for the popular rows.
 */
import { createAction } from '#/base/createAction';
import type { PopularNextPage, PopularNextPageRequest, PopularResponse } from './types';

export const PopularActionTypes = {
  FETCH_REQUEST: '[Popular] FETCH_REQUEST',
  FETCH_SUCCESS: '[Popular] FETCH_SUCCESS',
  FETCH_FAILURE: '[Popular] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[Popular] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[Popular] FETCH_NEXT_PAGE_SUCCESS',
} as const;

export const PopularActions = {
  fetchPopularRequest: () => createAction(PopularActionTypes.FETCH_REQUEST),
  fetchPopularSuccess: (response: PopularResponse) =>
    createAction(PopularActionTypes.FETCH_SUCCESS, response),
  // Carries no row, although both the first-page and the next-page saga send it; the reducer
  // therefore flags both rows.
  fetchPopularFailure: () => createAction(PopularActionTypes.FETCH_FAILURE),
  fetchPopularNextPageRequest: (request: PopularNextPageRequest) =>
    createAction(PopularActionTypes.FETCH_NEXT_PAGE_REQUEST, request),
  // The page must name its row in `bucketId`, since the reducer picks the row by it.
  fetchPopularNextPageSuccess: (page: PopularNextPage) =>
    createAction(PopularActionTypes.FETCH_NEXT_PAGE_SUCCESS, page),
};
