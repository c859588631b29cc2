import { createAction } from '#/base/createAction';
import type { NetworkState } from '#/platform/reachability/types';

export const ConnectionStateActionTypes = {
  UPDATE_NETWORK: '[ConnectionState] UPDATE_CONNECTION_TYPE',
} as const;

export const ConnectionStateActions = {
  updateNetwork: (network: NetworkState) =>
    createAction(ConnectionStateActionTypes.UPDATE_NETWORK, { network }),
};
