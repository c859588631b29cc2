import type { ActionOf } from '#/base/createAction';
import type { AppAction } from '#/base/store';
import type { ConnectionStateActions } from './actions';
import { ConnectionStateActionTypes } from './actions';
import type { ConnectionState } from './types';

const connectionStateInitialState: ConnectionState = { isOffline: false, network: {} };

export function connectionStateReducer(
  state: ConnectionState = connectionStateInitialState,
  action: AppAction,
): ConnectionState {
  const { type, payload } = action as ActionOf<typeof ConnectionStateActions>;
  if (type !== ConnectionStateActionTypes.UPDATE_NETWORK) return state;
  const { network } = payload;
  // Unknown counts as online.
  const isOffline = network.isConnected === false || network.isInternetReachable === false;
  return { isOffline, network };
}
