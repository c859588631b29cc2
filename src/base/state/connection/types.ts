import type { NetworkState } from '#/platform/reachability/types';

export interface ConnectionState {
  isOffline: boolean;
  /** As the device last reported it; empty before the first report. */
  network: Partial<NetworkState>;
}
