import type { RootState } from '#/base/store';
import type { ConnectionState } from './types';

const getState = (state: RootState): ConnectionState => state.data.connectionState;
const getIsOffline = (state: RootState): boolean => getState(state).isOffline;

export const ConnectionStateSelector = {
  getState,
  getIsOffline,
  makeGetState: () => getState,
  makeGetIsOffline: () => getIsOffline,
};
