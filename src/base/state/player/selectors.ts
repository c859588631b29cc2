import type { RootState } from '#/base/store';
import type { PlayerState } from './types';

const getState = (state: RootState): PlayerState => state.data.playerState;

const getIsMiniBarVisible = (state: RootState): boolean => getState(state).isMiniBarVisible;
const getIsPlayerActive = (state: RootState): boolean => getState(state).isPlayerActive;

export const PlayerStateSelectors = {
  getState,
  getIsMiniBarVisible,
  getIsPlayerActive,
  makeGetState: () => getState,
  makeGetIsMiniBarVisible: () => getIsMiniBarVisible,
  makeGetIsPlayerActive: () => getIsPlayerActive,
};
