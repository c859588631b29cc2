/*
 * Turns popular requests into API calls and puts the result or a shared failure action. The `try`
 * blocks keep a failed call from ending the saga with an error.
 */
import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { PopularActions, PopularActionTypes } from './actions';
import { PopularApi } from './api';
import {
  type PopularNextPageRequest,
  type PopularPage,
  type PopularResponse,
  PopularTypes,
} from './types';

export function* handleFetchPopularRequest() {
  try {
    const response: PopularResponse = yield call(PopularApi.getPopular);
    yield put(PopularActions.fetchPopularSuccess(response));
  } catch {
    yield put(PopularActions.fetchPopularFailure());
  }
}

export function* handleFetchPopularNextPageRequest({
  payload: request,
}: Required<Action<PopularNextPageRequest>>) {
  try {
    const { bucketId } = request;
    // A `bucketId` other than `popularEvents` selects the VOD endpoint.
    const fetchPage =
      bucketId === PopularTypes.POPULAR_EVENTS
        ? PopularApi.getPopularEvents
        : PopularApi.getPopularVods;
    const page: PopularPage = yield call(fetchPage, { ...request });
    // The reducer needs the row's name, which a page response lacks by its type; it comes last, so
    // that a field of the same name can't override it.
    yield put(PopularActions.fetchPopularNextPageSuccess({ ...page, bucketId }));
  } catch {
    yield put(PopularActions.fetchPopularFailure());
  }
}

export const popularSagas = [
  watchEvery(PopularActionTypes.FETCH_REQUEST, handleFetchPopularRequest),
  watchEvery(PopularActionTypes.FETCH_NEXT_PAGE_REQUEST, handleFetchPopularNextPageRequest),
];
