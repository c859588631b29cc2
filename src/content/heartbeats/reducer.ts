import type { AppAction } from '#/base/store';
import { ContentActionTypes } from '../actions';
import type { FavouriteRequest } from '../requests';
import { HeartbeatActionTypes } from './actions';
import { normalizeHeartbeatPayload } from './normalizeHeartbeatPayload';
import type { HeartbeatState, WatchReport } from './types';

export const heartbeatInitialState: HeartbeatState = {};

function setFavourite(state: HeartbeatState, { id, favourite }: FavouriteRequest): HeartbeatState {
  const heartbeat = state[id];
  if (!heartbeat || heartbeat.metadata.favourite === favourite) return state;
  return { ...state, [id]: { ...heartbeat, metadata: { ...heartbeat.metadata, favourite } } };
}

/** The watch progress of this run of the application, by video. */
export function heartbeatsReducer(
  state: HeartbeatState = heartbeatInitialState,
  action: AppAction,
): HeartbeatState {
  switch (action.type) {
    case HeartbeatActionTypes.EMPTY:
      return heartbeatInitialState;
    case HeartbeatActionTypes.UPDATE:
      return { ...state, ...normalizeHeartbeatPayload(action.payload as WatchReport) };
    case ContentActionTypes.FAVOURITE_CONTENT_SUCCESS:
      return setFavourite(state, action.payload as FavouriteRequest);
    default:
      return state;
  }
}
