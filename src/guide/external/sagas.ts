import { call, put } from 'redux-saga/effects';
import { watchLatest } from '#/base/watchers';
import { ExternalEPGActions, ExternalEPGActionTypes as Types } from './actions';
import { getExternalEPG } from './api';
import type { ExternalEPGQuery, ExternalEPGResponse } from './types';

function* handleFetchExternalEPGRequest(action: { type: string; payload: ExternalEPGQuery }) {
  try {
    const response: ExternalEPGResponse = yield call(getExternalEPG, action.payload);
    const success =
      action.type === Types.FETCH_REQUEST
        ? ExternalEPGActions.fetchSuccess(response)
        : ExternalEPGActions.fetchNextPageSuccess(response);
    yield put(success);
  } catch {
    yield put(ExternalEPGActions.fetchFailure());
  }
}

/** One request at a time, so that a late response can't show another tab's or feed's items. */
export const externalEPGSagas = [
  watchLatest([Types.FETCH_REQUEST, Types.FETCH_NEXT_PAGE_REQUEST], handleFetchExternalEPGRequest),
];
