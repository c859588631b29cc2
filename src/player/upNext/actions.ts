import { createAction } from '#/base/createAction';
import { UpNextActionTypes } from './actionTypes';
import type { UpNextRequest, UpNextResponse } from './types';

export const UpNextActions = {
  fetchRequest: (request: UpNextRequest) => createAction(UpNextActionTypes.FETCH_REQUEST, request),
  fetchSuccess: (success: UpNextResponse & { sessionId?: number }) =>
    createAction(UpNextActionTypes.FETCH_SUCCESS, success),
  fetchFailure: (request: UpNextRequest) => createAction(UpNextActionTypes.FETCH_FAILURE, request),
};
