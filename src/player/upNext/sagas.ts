import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchLatest } from '#/base/watchers';
import { UpNextActions } from './actions';
import { UpNextActionTypes } from './actionTypes';
import { getUpNext } from './api';
import type { UpNextRequest, UpNextResponse } from './types';

export function* handleFetchUpNext({ payload: request }: Required<Action<UpNextRequest>>) {
  try {
    const response: UpNextResponse = yield call(getUpNext, request);
    yield put(UpNextActions.fetchSuccess({ ...response, sessionId: request.sessionId }));
  } catch {
    yield put(UpNextActions.fetchFailure(request));
  }
}

export const upNextSagas = [watchLatest(UpNextActionTypes.FETCH_REQUEST, handleFetchUpNext)];
