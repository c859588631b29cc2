import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { EPGApi } from '../epg/api';
import type { EPGQuery, EPGResponse } from '../epg/types';
import { EPGPlayerActions, EPGPlayerActionTypes } from './actions';
import type { EPGPlayerState } from './reducer';
import { EPGPlayerSelectors } from './selectors';

const DEFAULT_PAGE_SIZE = 5;

function* handleFetchEPGRequest({ payload }: Required<Action<EPGQuery>>) {
  try {
    const response: EPGResponse = yield call(EPGApi.get, payload);
    yield put(EPGPlayerActions.fetchSuccess(response));
  } catch {
    yield put(EPGPlayerActions.fetchFailure());
  }
}

function* handleFetchNextChannelRequest({ payload }: Required<Action<EPGQuery>>) {
  try {
    const state: EPGPlayerState = yield select(EPGPlayerSelectors.getState);
    const response: EPGResponse = yield call(EPGApi.get, {
      ...state.programmeMetadata,
      lastSeen: state.channelMetadata.lastSeen,
      rpp: payload.rpp || DEFAULT_PAGE_SIZE,
    });
    yield put(EPGPlayerActions.fetchNextChannelSuccess(response));
  } catch {
    yield put(EPGPlayerActions.fetchFailure());
  }
}

export const epgPlayerSagas = [
  watchEvery(EPGPlayerActionTypes.FETCH_REQUEST, handleFetchEPGRequest),
  watchEvery(EPGPlayerActionTypes.FETCH_NEXT_CHANNELS_REQUEST, handleFetchNextChannelRequest),
];
