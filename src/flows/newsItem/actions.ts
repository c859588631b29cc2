import { createAction } from '#/base/createAction';
import type { NewsArticle, NewsItemRequest } from './types';

export const NewsItemActionTypes = {
  FETCH_REQUEST: '[NewsItem] FETCH_REQUEST',
  FETCH_SUCCESS: '[NewsItem] FETCH_SUCCESS',
  FETCH_FAILURE: '[NewsItem] FETCH_FAILURE',
} as const;

export const NewsItemActions = {
  fetchRequest: (payload: NewsItemRequest) =>
    createAction(NewsItemActionTypes.FETCH_REQUEST, payload),
  fetchSuccess: (payload: { content: NewsArticle }) =>
    createAction(NewsItemActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(NewsItemActionTypes.FETCH_FAILURE),
};
