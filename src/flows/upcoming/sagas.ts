import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { restartOn, watchEvery } from '#/base/watchers';
import { UpcomingActions, UpcomingActionTypes } from './actions';
import { UpcomingApi } from './api';
import type { UpcomingPage, UpcomingQuery } from './types';

export function* handleFetchUpcomingRequest({ payload }: Action<UpcomingQuery>) {
  try {
    const page: UpcomingPage = yield call(UpcomingApi.getUpcoming, payload);
    yield put(UpcomingActions.fetchSuccess(page));
  } catch {
    yield put(UpcomingActions.fetchFailure());
  }
}

export function* handleFetchUpcomingNextPageRequest({ payload }: Action<UpcomingQuery>) {
  try {
    const page: UpcomingPage = yield call(UpcomingApi.getUpcoming, payload);
    yield put(UpcomingActions.fetchNextPageSuccess(page));
  } catch {
    yield put(UpcomingActions.fetchFailure());
  }
}

export const upcomingSagas = [
  watchEvery(UpcomingActionTypes.FETCH_REQUEST, handleFetchUpcomingRequest),
  // After a refresh, the pages between the first one and this one would be missing.
  restartOn(
    [UpcomingActionTypes.FETCH_REQUEST],
    watchEvery(UpcomingActionTypes.FETCH_NEXT_PAGE_REQUEST, handleFetchUpcomingNextPageRequest),
  ),
];
