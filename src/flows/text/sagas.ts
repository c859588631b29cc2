import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { TextActions, TextActionTypes } from './actions';
import { TextApi } from './api';
import type { TextRequest, TextResponse } from './types';

export function* handleFetchTextRequest({ payload }: Required<Action<TextRequest>>) {
  try {
    const response: TextResponse = yield call(TextApi.get, payload);
    yield put(TextActions.fetchSuccess(response));
  } catch {
    yield put(TextActions.fetchFailure());
  }
}

export const textSagas = [watchEvery(TextActionTypes.FETCH_REQUEST, handleFetchTextRequest)];
