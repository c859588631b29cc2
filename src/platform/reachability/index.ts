import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { settings } from '#/platform/settings';
import { transport } from '#/platform/transport';
import type { NetworkState, Reachability } from './types';

const { apiRoots, environment } = settings;
const apiRoot = apiRoots[environment === 'e2e' ? 'development' : environment];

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
  pendingCheck ??= transport(apiRoot, request).then(
    () => settle(true),
    () => settle(false),
  );
  return pendingCheck;
}

/**
 * Phones only request a page of Google's, which some networks block. The backend alone doesn't tell
 * either: while it is down, streams still play.
 */
const isDoubtful = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected === true && isInternetReachable === false;

export const reachability: Reachability = {
  async fetch() {
    const state = toNetworkState(await NetInfo.fetch());
    return isDoubtful(state) ? { ...state, isInternetReachable: lastResult } : state;
  },
  addListener(listener) {
    let latest: NetworkState | undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;

    /** The system doesn't notify when the backend can be reached again. */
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
