import { createAction } from '#/base/createAction';
import type { TextRequest, TextResponse } from './types';

export const TextActionTypes = {
  FETCH_REQUEST: '[Text] FETCH_REQUEST',
  FETCH_SUCCESS: '[Text] FETCH_SUCCESS',
  FETCH_FAILURE: '[Text] FETCH_FAILURE',
} as const;

export const TextActions = {
  fetchRequest: (payload: TextRequest) => createAction(TextActionTypes.FETCH_REQUEST, payload),
  fetchSuccess: (payload: TextResponse) => createAction(TextActionTypes.FETCH_SUCCESS, payload),
  fetchFailure: () => createAction(TextActionTypes.FETCH_FAILURE),
};
