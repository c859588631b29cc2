/*
 * Turns live event requests into API calls and live messages into changes of the count and list.
 * The handlers hold no state of their own: they put actions, and the reducer applies them.
 */
import { call, put, select } from 'redux-saga/effects';
import type { Action } from '#/base/createAction';
import { restartOn, watchEvery } from '#/base/watchers';
import { LiveEventActions, LiveEventActionTypes } from './actions';
import { LiveEventApi } from './api';
import { liveEventKey } from './reducer';
import { LiveEventSelectors } from './selectors';
import type { LiveEventChange, LiveEventPage, LiveEventQuery, LiveEventState } from './types';

/**
 * A failed request or an answer without events ends in the failure action, so the error doesn't
 * escape the saga.
 */
export function* handleFetchLiveEventRequest({ payload }: Action<LiveEventQuery>) {
  try {
    const page: LiveEventPage = yield call(LiveEventApi.get, payload);
    yield put(LiveEventActions.fetchSuccess(page));
  } catch {
    yield put(LiveEventActions.fetchFailure());
  }
}

/**
 * Cancellation skips the catch block, so a page dropped by a refresh puts no action at all.
 */
export function* handleFetchLiveEventNextPageRequest({ payload }: Action<LiveEventQuery>) {
  try {
    const page: LiveEventPage = yield call(LiveEventApi.get, payload);
    yield put(LiveEventActions.fetchNextPageSuccess(page));
  } catch {
    yield put(LiveEventActions.fetchFailure());
  }
}

export function* handleLiveEventAdd({ payload }: Action<LiveEventChange>) {
  if (!payload?.content?.id) return;
  const { content, shouldUpdateContent } = payload;
  // Read before addedEvent is put; afterwards the key would be in the list and the count would
  // never rise.
  const { ids }: LiveEventState = yield select(LiveEventSelectors.getState);
  // With event 1 listed, a message for event 7 adds one to the total and a message for event 1
  // doesn't.
  if (!ids.includes(liveEventKey(content.id))) yield put(LiveEventActions.incrementCount());
  if (shouldUpdateContent) yield put(LiveEventActions.addedEvent(content));
}

export function* handleLiveEventRemove({ payload }: Action<LiveEventChange>) {
  const id = payload?.content?.id;
  if (!id) return;
  if (payload.shouldUpdateContent) yield put(LiveEventActions.removedEvent(id));
  // Doesn't depend on the list, because an event added with shouldUpdateContent false was counted
  // without being listed.
  yield put(LiveEventActions.decrementCount());
}

export const liveEventSagas = [
  watchEvery(LiveEventActionTypes.FETCH_REQUEST, handleFetchLiveEventRequest),
  // After a refresh, the pages between the first one and this one would be missing.
  restartOn(
    [LiveEventActionTypes.FETCH_REQUEST],
    watchEvery(LiveEventActionTypes.FETCH_NEXT_PAGE_REQUEST, handleFetchLiveEventNextPageRequest),
  ),
  watchEvery(LiveEventActionTypes.ADD_EVENT, handleLiveEventAdd),
  watchEvery(LiveEventActionTypes.REMOVE_EVENT, handleLiveEventRemove),
];
