import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import { settings } from '#/platform/settings';
import { transport } from '#/platform/transport';
import type { NetworkState, Reachability } from './types';

// Where the system doesn't report it (iOS), the package requests a page of Google's once a minute. A
// network that blocks it would make the whole app offline, so any response of the backend will do.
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

const CHECK_TIMEOUT = 5000;
const CHECK_INTERVAL = 5000;

let pendingCheck: Promise<boolean> | undefined;
let lastResult: boolean | null = null;

/** Whether the backend responds, with whatever it may be. */
function reachesBackend(): Promise<boolean> {
  const request = { method: 'HEAD', timeout: CHECK_TIMEOUT };
  const settle = (isReachable: boolean) => {
    pendingCheck = undefined;
    lastResult = isReachable;
    return isReachable;
  };
  pendingCheck ??= transport(settings.apiRoots.production, request).then(
    () => settle(true),
    () => settle(false),
  );
  return pendingCheck;
}

/** Android itself only requests a page of Google's. */
const isDoubtful = ({ isConnected, isInternetReachable }: NetworkState) =>
  Platform.OS === 'android' && isConnected === true && isInternetReachable === false;

export const reachability: Reachability = {
  async fetch() {
    const state = toNetworkState(await NetInfo.fetch());
    return isDoubtful(state) ? { ...state, isInternetReachable: lastResult } : state;
  },
  addListener(listener) {
    let latest: NetworkState | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;

    /** Android doesn't notify when the backend can be reached again. */
    async function check(state: NetworkState, isRepeated = false): Promise<void> {
      const isInternetReachable = await reachesBackend();
      if (state !== latest) return;
      if (isInternetReachable || !isRepeated) listener({ ...state, isInternetReachable });
      if (!isInternetReachable) timer = setTimeout(() => check(state, true), CHECK_INTERVAL);
    }

    const unsubscribe = NetInfo.addEventListener(info => {
      clearTimeout(timer);
      latest = toNetworkState(info);
      if (isDoubtful(latest)) void check(latest);
      else listener(latest);
    });
    return {
      remove() {
        clearTimeout(timer);
        latest = undefined;
        unsubscribe();
      },
    };
  },
};

export type { NetworkState } from './types';
