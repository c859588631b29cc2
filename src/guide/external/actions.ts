import { createAction } from '#/base/createAction';
import type { ExternalEPGQuery, ExternalEPGResponse } from './types';

export const ExternalEPGActionTypes = {
  FETCH_REQUEST: '[External EPG] FETCH_REQUEST',
  FETCH_SUCCESS: '[External EPG] FETCH_SUCCESS',
  FETCH_FAILURE: '[External EPG] FETCH_FAILURE',
  FETCH_NEXT_PAGE_REQUEST: '[External EPG] FETCH_NEXT_PAGE_REQUEST',
  FETCH_NEXT_PAGE_SUCCESS: '[External EPG] FETCH_NEXT_PAGE_SUCCESS',
} as const;

const Types = ExternalEPGActionTypes;

export const ExternalEPGActions = {
  fetchRequest: (query: ExternalEPGQuery) => createAction(Types.FETCH_REQUEST, query),
  fetchSuccess: (response: ExternalEPGResponse) => createAction(Types.FETCH_SUCCESS, response),
  fetchFailure: () => createAction(Types.FETCH_FAILURE),
  fetchNextPageRequest: (query: ExternalEPGQuery) =>
    createAction(Types.FETCH_NEXT_PAGE_REQUEST, query),
  fetchNextPageSuccess: (response: ExternalEPGResponse) =>
    createAction(Types.FETCH_NEXT_PAGE_SUCCESS, response),
};
