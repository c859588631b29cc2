import { call, put } from 'redux-saga/effects';
import { restartOn, type SagaAction, watchEvery, watchLatest } from '#/base/watchers';
import { ContentApi } from '#/content/api';
import type { ContentItemsResponse } from '#/content/requests';
import type { ContentId } from '#/content/types';
import type { AthletePage, FighterProfile } from '../types';
import { AthleteActions, AthleteActionTypes } from './actions';
import { AthleteApi } from './api';

const getVideos = (externalId: ContentId, lastSeen?: ContentId) =>
  ContentApi.getContentsByTag({ id: `fm${externalId}`, lastSeen });

/** A profile is worth showing without its videos. */
const getFirstVideos = (externalId: ContentId) => getVideos(externalId).catch(() => undefined);

export function* handleFetchAthletesRequest({
  payload,
}: SagaAction<typeof AthleteActions.fetchRequest>) {
  try {
    const page: AthletePage = yield call(AthleteApi.getFirst, payload.query, payload.count);
    yield put(AthleteActions.fetchSuccess(page));
  } catch {
    yield put(AthleteActions.fetchFailure());
  }
}

export function* handleFetchAthletesNextPageRequest({
  payload,
}: SagaAction<typeof AthleteActions.fetchNextPageRequest>) {
  try {
    const page: AthletePage = yield call(AthleteApi.get, payload);
    yield put(AthleteActions.fetchNextPageSuccess(page));
  } catch {
    yield put(AthleteActions.fetchFailure());
  }
}

export function* handleFetchAthleteByIdRequest({
  payload,
}: SagaAction<typeof AthleteActions.fetchByIdRequest>) {
  const { id, externalId } = payload;
  try {
    // With the external id at hand, both requests run in parallel.
    const pendingVideos = externalId ? getFirstVideos(externalId) : undefined;
    const profile: FighterProfile = yield call(AthleteApi.getById, id);
    const videos: ContentItemsResponse | undefined = yield pendingVideos ??
      getFirstVideos(profile.externalSource?.id ?? id);
    yield put(AthleteActions.fetchByIdSuccess(profile));
    if (videos) yield put(AthleteActions.fetchVideosSuccess(videos));
  } catch {
    yield put(AthleteActions.fetchByIdFailure());
  }
}

export function* handleFetchAthleteNextVideosRequest({
  payload,
}: SagaAction<typeof AthleteActions.fetchNextVideosRequest>) {
  try {
    const page: ContentItemsResponse = yield call(getVideos, payload.id, payload.lastSeen);
    yield put(AthleteActions.fetchNextVideosSuccess(page));
  } catch {
    yield put(AthleteActions.fetchByIdFailure());
  }
}

export const athleteSagas = [
  watchEvery(AthleteActionTypes.FETCH_REQUEST, handleFetchAthletesRequest),
  watchEvery(AthleteActionTypes.FETCH_NEXT_PAGE_REQUEST, handleFetchAthletesNextPageRequest),
  // The screen that requested another athlete requests him again as it reappears.
  restartOn(
    [AthleteActionTypes.RESTORE],
    watchLatest(AthleteActionTypes.FETCH_BY_ID_REQUEST, handleFetchAthleteByIdRequest),
  ),
  // A page of one athlete's videos must not be appended to the next athlete's.
  restartOn(
    [AthleteActionTypes.FETCH_BY_ID_SUCCESS, AthleteActionTypes.RESTORE, AthleteActionTypes.EMPTY],
    watchEvery(AthleteActionTypes.FETCH_NEXT_VIDEOS_REQUEST, handleFetchAthleteNextVideosRequest),
  ),
];
