import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Connection, Reachability } from './types';

function toConnection(state: NetInfoState): Connection {
  const generation = state.type === 'cellular' ? state.details.cellularGeneration : null;
  return {
    type: state.type,
    isConnected: state.isConnected ?? true,
    isInternetReachable: state.isInternetReachable,
    ...(generation ? { cellularGeneration: generation } : {}),
  };
}

export const reachability: Reachability = {
  fetch: async () => toConnection(await NetInfo.fetch()),
  addListener: listener => ({
    remove: NetInfo.addEventListener(state => listener(toConnection(state))),
  }),
};
