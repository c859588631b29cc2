import { createAction } from '#/base/createAction';
import { UpNextActionTypes } from './actionTypes';
import type { UpNextAnswer, UpNextRequest } from './types';

export const UpNextActions = {
  fetchRequest: (request: UpNextRequest) => createAction(UpNextActionTypes.FETCH_REQUEST, request),
  fetchSuccess: (success: UpNextAnswer & { sessionId?: number }) =>
    createAction(UpNextActionTypes.FETCH_SUCCESS, success),
  fetchFailure: (request: UpNextRequest) => createAction(UpNextActionTypes.FETCH_FAILURE, request),
};
