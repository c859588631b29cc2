import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import { isDeepEqual } from '#/lib/isDeepEqual';
import { mergeDeep } from '#/lib/mergeDeep';
import { type LiveStatActions, LiveStatActionTypes } from './actions';
import { LiveStatTransformer } from './LiveStatTransformer';
import type { LiveStatAthlete, LiveStatFight, LiveStatState, LiveStatUpdateMessage } from './types';

const PENDING = { isFetching: true, error: false };
const LOADED = { isFetching: false, error: false };
const FAILED = { isFetching: false, error: true };

export const liveStatInitialState: LiveStatState = { eventIds: [], events: {}, ...PENDING };

function withoutFeedId(corner: LiveStatAthlete | null | undefined) {
  if (!corner) return corner;
  const { fighterId: _fighterId, ...changes } = corner;
  return changes;
}

function applyUpdate(fight: LiveStatFight, { message }: LiveStatUpdateMessage): LiveStatFight {
  const { eventId: _eventId, fightId: _fightId, red, blue, ...changes } = message;
  return mergeDeep(fight, {
    ...changes,
    ...(red !== undefined && { red: withoutFeedId(red) }),
    ...(blue !== undefined && { blue: withoutFeedId(blue) }),
    ...LOADED,
  });
}

export function liveStatReducer(
  state: LiveStatState = liveStatInitialState,
  action: AppAction,
): LiveStatState {
  const { type, payload } = action as ActionOf<typeof LiveStatActions>;
  switch (type) {
    case LiveStatActionTypes.FETCH_EVENTS_REQUEST:
      return { ...state, ...PENDING };
    case LiveStatActionTypes.FETCH_EVENTS_SUCCESS: {
      const { ids, data } = LiveStatTransformer.normalizeEventsData(payload);
      return { ...state, eventIds: ids, events: data, ...LOADED };
    }
    case LiveStatActionTypes.FETCH_EVENTS_FAILURE:
      return { ...state, ...FAILED };
    case LiveStatActionTypes.FETCH_EVENT_REQUEST:
      return { ...state, currentEvent: PENDING };
    case LiveStatActionTypes.FETCH_EVENT_SUCCESS:
      return { ...state, currentEvent: { ...payload, ...LOADED } };
    case LiveStatActionTypes.FETCH_EVENT_FAILURE:
      return { ...state, currentEvent: { ...state.currentEvent, ...FAILED } };
    case LiveStatActionTypes.FETCH_FIGHT_REQUEST:
      return { ...state, currentStat: { ...(payload.isRefresh && state.currentStat), ...PENDING } };
    case LiveStatActionTypes.FETCH_FIGHT_SUCCESS:
      return { ...state, currentStat: { ...payload, ...LOADED } };
    case LiveStatActionTypes.FETCH_FIGHT_FAILURE:
      return { ...state, currentStat: { ...state.currentStat, ...FAILED } };
    case LiveStatActionTypes.UPDATE_LIVE_STAT: {
      const currentStat = applyUpdate(state.currentStat ?? {}, payload);
      return isDeepEqual(currentStat, state.currentStat) ? state : { ...state, currentStat };
    }
    default:
      return state;
  }
}
