import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { watchEvery } from '#/base/watchers';
import { LiveAnnotationActions, LiveAnnotationActionTypes } from './actions';
import { LiveAnnotationApi } from './api';
import type { LiveAnnotationRequest, MatchEvent } from './types';

export function* handleFetchLiveAnnotation({
  payload: request,
}: Required<Action<LiveAnnotationRequest>>) {
  const { sessionId, json = '' } = request;
  try {
    const { annotations }: { annotations?: MatchEvent[] } = yield call(LiveAnnotationApi.get, json);
    yield put(LiveAnnotationActions.fetchSuccess({ ...request, annotations }));
  } catch {
    yield put(LiveAnnotationActions.fetchFailure({ sessionId }));
  }
}

export const liveAnnotationSagas = [
  watchEvery(LiveAnnotationActionTypes.FETCH_REQUEST, handleFetchLiveAnnotation),
];
