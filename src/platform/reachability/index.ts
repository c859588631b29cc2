import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { settings } from '#/platform/settings';
import type { NetworkState, Reachability } from './types';

// Where the system doesn't report it (iOS), the package requests a page of Google's once a minute. A
// network that blocks that one would make the whole app offline; any response of ours will do.
NetInfo.configure({
  reachabilityUrl: settings.apiRoots.production,
  reachabilityTest: async () => true,
});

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
