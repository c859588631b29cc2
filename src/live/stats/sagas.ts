import { call, put } from 'redux-saga/effects';
import { type SagaAction, watchLatest } from '#/base/watchers';
import { LiveStatActions, LiveStatActionTypes } from './actions';
import { LiveStatApi } from './api';
import type { LiveStatEventList, LiveStatEventRecord } from './types';

function* fetchEvents() {
  try {
    const events: LiveStatEventList = yield call(LiveStatApi.getAllEvents);
    yield put(LiveStatActions.fetchEventsSuccess(events));
  } catch {
    yield put(LiveStatActions.fetchEventsFailure());
  }
}

function* fetchEvent({ payload }: SagaAction<typeof LiveStatActions.fetchEventRequest>) {
  try {
    const event: LiveStatEventRecord = yield call(LiveStatApi.getEventById, payload.eventId);
    yield put(LiveStatActions.fetchEventSuccess(event));
  } catch {
    yield put(LiveStatActions.fetchEventFailure());
  }
}

function* fetchFight({ payload }: SagaAction<typeof LiveStatActions.fetchFightRequest>) {
  try {
    const event: LiveStatEventRecord = yield call(LiveStatApi.getEventById, payload.eventId);
    yield put(LiveStatActions.fetchEventSuccess(event));
    const fight = event.fights?.find(({ fightId }) => fightId === payload.fightId);
    yield put(
      fight ? LiveStatActions.fetchFightSuccess(fight) : LiveStatActions.fetchFightFailure(),
    );
  } catch {
    yield put(LiveStatActions.fetchFightFailure());
  }
}

// Latest only: a slow response for a screen that was closed must not replace the open one's.
export const liveStatSagas = [
  watchLatest(LiveStatActionTypes.FETCH_EVENTS_REQUEST, fetchEvents),
  watchLatest(LiveStatActionTypes.FETCH_EVENT_REQUEST, fetchEvent),
  watchLatest(LiveStatActionTypes.FETCH_FIGHT_REQUEST, fetchFight),
];
