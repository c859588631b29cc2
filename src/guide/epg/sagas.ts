import { call, put } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { restartOn, watchEvery, watchLatest } from '#/base/watchers';
import type { ContentId } from '#/content/types';
import { ONE_DAY } from '#/labels/dates/appDates';
import { EPGActions, EPGActionTypes } from './actions';
import { EPGApi } from './api';
import type { EPGRequest, EPGResponse } from './types';

/** Requests a window page by page, so that the first channels show at once. */
function* fetchPages({ onFailure, ...query }: EPGRequest, isNext: boolean) {
  const seen = new Set<ContentId>();
  let { lastSeen } = query;
  let hasMore = true;
  try {
    while (hasMore) {
      const response: EPGResponse = yield call(EPGApi.get, { ...query, lastSeen });
      const { type, payload } =
        isNext || seen.size
          ? EPGActions.fetchNextProgrammeSuccess(response)
          : EPGActions.fetchSuccess(response);
      // A service that repeats a page may promise more for ever.
      hasMore = payload.canFetchMore && payload.ids.some(id => !seen.has(id));
      yield put({ type, payload: { ...payload, canFetchMore: hasMore } });
      for (const id of payload.ids) seen.add(id);
      lastSeen = payload.lastSeen;
    }
  } catch {
    onFailure?.();
    yield put(EPGActions.fetchFailure());
  }
}

function* handleFetchEPGRequest({ payload }: Required<Action<EPGRequest>>) {
  yield* fetchPages(payload, false);
}

function* handleFetchNextProgrammeRequest({ payload }: Required<Action<EPGRequest>>) {
  const { from = Date.now(), to = from + ONE_DAY } = payload;
  yield* fetchPages({ ...payload, from, to }, true);
}

export const epgSagas = [
  watchLatest(EPGActionTypes.FETCH_REQUEST, handleFetchEPGRequest),
  // A reload replaces the channels, to which an older request's pages no longer belong.
  restartOn(
    [EPGActionTypes.FETCH_REQUEST],
    watchEvery(EPGActionTypes.FETCH_NEXT_PROGRAMMES_REQUEST, handleFetchNextProgrammeRequest),
  ),
];
