import type { ConnectionType, NetworkState, Reachability } from './types';

interface NetworkInformation {
  type?: string;
  effectiveType?: string;
}

const known: readonly string[] = ['cellular', 'wifi', 'bluetooth', 'ethernet', 'wimax', 'other'];

function readNetworkState(): NetworkState {
  // A browser without `onLine` counts as online.
  if (navigator.onLine === false) {
    return { type: 'none', isConnected: false, isInternetReachable: false };
  }
  const { connection } = navigator as Navigator & { connection?: NetworkInformation };
  const type = connection?.type ?? '';
  return {
    type: known.includes(type) ? (type as ConnectionType) : 'unknown',
    isConnected: true,
    isInternetReachable: null,
    ...(type === 'cellular' && connection?.effectiveType
      ? { cellularGeneration: connection.effectiveType }
      : {}),
  };
}

export const reachability: Reachability = {
  fetch: async () => readNetworkState(),
  addListener: listener => {
    const notify = () => listener(readNetworkState());
    window.addEventListener('online', notify);
    window.addEventListener('offline', notify);
    // Matches native, which emits the current state to every new listener.
    queueMicrotask(notify);
    return {
      remove: () => {
        window.removeEventListener('online', notify);
        window.removeEventListener('offline', notify);
      },
    };
  },
};

export type { NetworkState } from './types';
