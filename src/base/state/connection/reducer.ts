import type { AppAction } from '#/base/store';
import { ConnectionStateActionTypes } from './actions';
import type { ConnectionState } from './types';

const connectionStateInitialState: ConnectionState = { isOffline: false, network: {} };

export function connectionStateReducer(
  state: ConnectionState = connectionStateInitialState,
  action: AppAction,
): ConnectionState {
  if (action.type !== ConnectionStateActionTypes.UPDATE_NETWORK) return state;
  const { network } = (action as { payload: Pick<ConnectionState, 'network'> }).payload;
  // What isn't known yet counts as online.
  const isOffline = network.isConnected === false || network.isInternetReachable === false;
  return { isOffline, network };
}
