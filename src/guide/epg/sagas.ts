import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { ONE_DAY } from '#/labels/dates/appDates';
import { EPGActions, EPGActionTypes } from './actions';
import { EPGApi } from './api';
import { EPGSelectors } from './selectors';
import type { EPGRequest, EPGResponse, EPGState } from './types';

function* handleFetchEPGRequest({ payload }: Required<Action<EPGRequest>>) {
  try {
    const response: EPGResponse = yield call(EPGApi.get, payload);
    yield put(EPGActions.fetchSuccess(response));
  } catch {
    payload.onFailure?.();
    yield put(EPGActions.fetchFailure());
  }
}

function* handleFetchNextProgrammeRequest({ payload }: Required<Action<EPGRequest>>) {
  const { from = Date.now(), to = from + ONE_DAY, channel } = payload;
  try {
    const { channelMetadata }: EPGState = yield select(EPGSelectors.getState);
    const { lastSeen } = channelMetadata;
    const response: EPGResponse = yield call(EPGApi.get, { from, to, channel, lastSeen });
    yield put(EPGActions.fetchNextProgrammeSuccess(response));
  } catch {
    payload.onFailure?.();
    yield put(EPGActions.fetchFailure());
  }
}

export const epgSagas = [
  watchEvery(EPGActionTypes.FETCH_REQUEST, handleFetchEPGRequest),
  watchEvery(EPGActionTypes.FETCH_NEXT_PROGRAMMES_REQUEST, handleFetchNextProgrammeRequest),
];
