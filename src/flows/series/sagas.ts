import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { SeasonActions } from '../season/actions';
import { SeriesActions, SeriesActionTypes } from './actions';
import { SeriesApi } from './api';
import { SeriesSelectors } from './selectors';
import type { NextSeriesRequest, Series, SeriesPageView, SeriesRequest } from './types';

export function* handleFetchSeriesRequest({
  payload: { seriesId, rpp, shouldFetchFirstSeason },
}: Required<Action<SeriesRequest>>) {
  try {
    const series: Series = yield call(SeriesApi.getById, seriesId, { rpp });
    yield put(SeriesActions.fetchSuccess(series));
    const seasonId = series.seasons?.[0]?.id;
    if (shouldFetchFirstSeason && seasonId) yield put(SeasonActions.fetchRequest({ seasonId }));
  } catch {
    yield put(SeriesActions.fetchFailure());
  }
}

export function* handleFetchNextSeriesRequest({
  payload: { seriesId, rpp },
}: Required<Action<NextSeriesRequest>>) {
  try {
    const stored: Series | undefined = yield select(SeriesSelectors.getSeriesById, seriesId);
    if (!stored?.paging?.moreDataAvailable) return;
    const { lastSeen } = stored.paging;
    const series: Series = yield call(SeriesApi.getById, seriesId, { lastSeen, rpp });
    yield put(SeriesActions.fetchNextSuccess(series));
  } catch {
    yield put(SeriesActions.fetchFailure());
  }
}

export function* setSeriesViewResponse({ payload: view }: Action<SeriesPageView>) {
  // Not a series page: nothing to store.
  if (!view?.seasons) return;
  const { items: seasons, paging } = view.seasons;
  yield put(SeriesActions.fetchSuccess({ id: view.id, seasons, paging }));
}

export const seriesSagas = [
  watchEvery(SeriesActionTypes.FETCH_REQUEST, handleFetchSeriesRequest),
  watchEvery(SeriesActionTypes.FETCH_NEXT_REQUEST, handleFetchNextSeriesRequest),
  watchEvery(SeriesActionTypes.SET_VIEW, setSeriesViewResponse),
];
