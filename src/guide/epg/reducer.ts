import type { ActionOf } from '#/base/createAction';
import { type EPGActions, EPGActionTypes as Types } from './actions';
import { channelsInitialState, mergeChannels, replaceChannels } from './channelsState';
import type { EPGState } from './types';

const initialState: EPGState = { ...channelsInitialState, isFetchingNextProgrammes: false };
const idle = { isFetching: false, isFetchingNextProgrammes: false };

/** The guide screen's channels, which arrive in pages. Their time window grows day by day. */
export function epgReducer(state = initialState, action: ActionOf<typeof EPGActions>): EPGState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return { ...state, isFetching: true, error: false };
    case Types.FETCH_SUCCESS:
      return { ...state, ...replaceChannels(action.payload) };
    case Types.FETCH_NEXT_PROGRAMMES_REQUEST:
      return { ...state, isFetchingNextProgrammes: true };
    case Types.FETCH_NEXT_PROGRAMMES_SUCCESS:
      return { ...state, ...mergeChannels(state, action.payload), ...idle };
    case Types.FETCH_FAILURE:
      return { ...state, ...idle, error: true };
    default:
      return state;
  }
}
