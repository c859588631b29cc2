import type { RootState } from '#/base/store';
import type { PlayerState } from './types';

const getState = (state: RootState): PlayerState => state.data.playerState;

export const PlayerStateSelectors = { getState, makeGetState: () => getState };
