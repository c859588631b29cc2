import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { PlayerStateActions } from './actions';
import { PlayerStateActionTypes } from './actions';
import type { PlayerState } from './types';

const playerStateInitialState: PlayerState = {
  isMiniBarVisible: false,
  isPlayerActive: false,
};

/** The player host often dispatches unchanged values; these return the same state object. */
export function playerStateReducer(
  state: PlayerState = playerStateInitialState,
  action: AppAction,
): PlayerState {
  const { type, payload } = action as ActionOf<typeof PlayerStateActions>;
  switch (type) {
    case PlayerStateActionTypes.SET_MINI_BAR_VISIBLE: {
      const isMiniBarVisible = payload?.isMiniBarVisible ?? false;
      return state.isMiniBarVisible === isMiniBarVisible ? state : { ...state, isMiniBarVisible };
    }
    case PlayerStateActionTypes.SET_PLAYER_ACTIVE: {
      const isPlayerActive = payload?.isPlayerActive ?? false;
      return state.isPlayerActive === isPlayerActive ? state : { ...state, isPlayerActive };
    }
    default:
      return state;
  }
}
