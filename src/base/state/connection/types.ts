import type { NetworkState } from '#/platform/reachability/types';

export interface ConnectionState {
  isOffline: boolean;
  /** The last state reported by the device; empty before the first report. */
  network: Partial<NetworkState>;
}
