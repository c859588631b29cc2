import { createAction } from '#/base/createAction';

export const PlayerStateActionTypes = {
  SET_MINI_BAR_VISIBLE: '[Player State] SET_MINI_BAR_VISIBLE',
  SET_PLAYER_ACTIVE: '[Player State] SET_PLAYER_ACTIVE',
} as const;

export const PlayerStateActions = {
  setMiniBarVisible: (isMiniBarVisible: boolean) =>
    createAction(PlayerStateActionTypes.SET_MINI_BAR_VISIBLE, { isMiniBarVisible }),
  setPlayerActive: (isPlayerActive: boolean) =>
    createAction(PlayerStateActionTypes.SET_PLAYER_ACTIVE, { isPlayerActive }),
};
