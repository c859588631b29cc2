import type { ActionOf } from '#/base/createAction';
import { channelsInitialState, mergeChannels, replaceChannels } from '../epg/channelsState';
import type { ChannelsState } from '../epg/types';
import { type EPGPlayerActions, EPGPlayerActionTypes as Types } from './actions';

export interface EPGPlayerState extends ChannelsState {
  isFetchingNextChannels: boolean;
}

const initialState: EPGPlayerState = { ...channelsInitialState, isFetchingNextChannels: false };

/** The channels listed beside the player: one time window, to which pages of channels are added. */
export function epgPlayerReducer(
  state = initialState,
  action: ActionOf<typeof EPGPlayerActions>,
): EPGPlayerState {
  switch (action.type) {
    case Types.FETCH_REQUEST:
      return { ...state, isFetching: true, error: false };
    case Types.FETCH_SUCCESS:
      return { ...state, ...replaceChannels(action.payload) };
    case Types.FETCH_NEXT_CHANNELS_REQUEST:
      return { ...state, isFetchingNextChannels: true };
    case Types.FETCH_NEXT_CHANNELS_SUCCESS: {
      const { canFetchMore, lastSeen } = action.payload;
      return {
        ...state,
        ...mergeChannels(state, action.payload),
        channelMetadata: { canFetchMore, lastSeen },
        isFetchingNextChannels: false,
      };
    }
    case Types.FETCH_FAILURE:
      return { ...state, isFetching: false, isFetchingNextChannels: false, error: true };
    default:
      return state;
  }
}
