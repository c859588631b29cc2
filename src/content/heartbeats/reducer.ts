/*
 * Keeps the heartbeat map up to date from two action families, heartbeat and content actions. An
 * update merges the one or two normalised records over the existing map, replacing whole entries
 * by id, and a successful favourite request adjusts one entry's metadata.
 */
import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { ContentActions } from '../actions';
import { ContentActionTypes } from '../actions';
import type { FavouriteRequest } from '../requests';
import type { HeartbeatActions } from './actions';
import { HeartbeatActionTypes } from './actions';
import { normalizeHeartbeatPayload } from './normalizeHeartbeatPayload';
import type { HeartbeatState } from './types';

export const heartbeatInitialState: HeartbeatState = {};

function setFavourite(state: HeartbeatState, { id, favourite }: FavouriteRequest): HeartbeatState {
  const heartbeat = state[id];
  // Returning the same object for an unknown video or an unchanged flag keeps the selectors
  // memoised on it from recomputing.
  if (!heartbeat || heartbeat.metadata.favourite === favourite) return state;
  return { ...state, [id]: { ...heartbeat, metadata: { ...heartbeat.metadata, favourite } } };
}

/** Watch progress since the app started, by video. */
export function heartbeatsReducer(
  state: HeartbeatState = heartbeatInitialState,
  action: AppAction,
): HeartbeatState {
  const { type, payload } = action as ActionOf<typeof HeartbeatActions | typeof ContentActions>;
  switch (type) {
    case HeartbeatActionTypes.EMPTY:
      return heartbeatInitialState;
    case HeartbeatActionTypes.UPDATE:
      return { ...state, ...normalizeHeartbeatPayload(payload) };
    case ContentActionTypes.FAVOURITE_CONTENT_SUCCESS:
      return setFavourite(state, payload);
    default:
      return state;
  }
}
