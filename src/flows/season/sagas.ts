/*
 * Carries out season requests: loads the first or next page and adds or removes favourites, then
 * reports the outcome to the reducer. A next page takes its cursor from the action or, failing
 * that, from the season already in the store.
 */
import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { ContentApi } from '#/content/api';
import { SeasonActions, SeasonActionTypes } from './actions';
import { SeasonApi } from './api';
import { SeasonSelectors } from './selectors';
import type { NextSeasonRequest, Season, SeasonFavourite, SeasonRequest } from './types';

export function* handleFetchSeasonRequest({
  payload: { seasonId, rpp },
}: Required<Action<SeasonRequest>>) {
  try {
    const season: Season = yield call(SeasonApi.get, seasonId, { rpp });
    yield put(SeasonActions.fetchSuccess(season));
  } catch {
    yield put(SeasonActions.fetchFailure());
  }
}

export function* handleFetchNextSeasonRequest({
  payload: { seasonId, rpp, lastSeen },
}: Required<Action<NextSeasonRequest>>) {
  try {
    const stored: Season | undefined = yield select(SeasonSelectors.getSeasonById, seasonId);
    // An explicit cursor skips this check. Without one, a season that isn't stored or has no
    // further page leads to no API call.
    if (!lastSeen && !stored?.paging?.moreDataAvailable) return;
    const season: Season = yield call(SeasonApi.get, seasonId, {
      lastSeen: lastSeen || stored?.paging?.lastSeen,
      rpp,
    });
    yield put(SeasonActions.fetchNextSuccess(season));
  } catch {
    yield put(SeasonActions.fetchFailure());
  }
}

export function* handleFavouriteSeasonRequest({
  payload: request,
}: Required<Action<SeasonFavourite>>) {
  const { id, favourite } = request;
  try {
    yield call(favourite ? ContentApi.createVodFavourite : ContentApi.deleteVodFavourite, id);
    // Passes on the whole request, because the reducer needs `collectionId` to find the season.
    yield put(SeasonActions.favouriteSuccess(request));
  } catch (failure) {
    // `id` comes last so that a field of the error can't replace it.
    yield put(SeasonActions.favouriteFailure({ ...(failure as object), id }));
  }
}

export const seasonSagas = [
  watchEvery(SeasonActionTypes.FETCH_REQUEST, handleFetchSeasonRequest),
  watchEvery(SeasonActionTypes.FETCH_NEXT_REQUEST, handleFetchNextSeasonRequest),
  watchEvery(SeasonActionTypes.FAVOURITE_SEASON_REQUEST, handleFavouriteSeasonRequest),
];
