import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { NetworkState, Reachability } from './types';

function toNetworkState(state: NetInfoState): NetworkState {
  const generation = state.type === 'cellular' ? state.details.cellularGeneration : null;
  return {
    type: state.type,
    isConnected: state.isConnected,
    isInternetReachable: state.isInternetReachable,
    ...(generation ? { cellularGeneration: generation } : {}),
  };
}

export const reachability: Reachability = {
  fetch: async () => toNetworkState(await NetInfo.fetch()),
  addListener: listener => ({
    remove: NetInfo.addEventListener(state => listener(toNetworkState(state))),
  }),
};

export type { NetworkState } from './types';
