import type { Subscription } from '#/lib/Subscription';

export type ConnectionType =
  'unknown' | 'none' | 'cellular' | 'wifi' | 'bluetooth' | 'ethernet' | 'wimax' | 'vpn' | 'other';

export interface NetworkState {
  type: ConnectionType;
  /** Null while unknown. */
  isConnected: boolean | null;
  /** Null while unknown, which counts as online. */
  isInternetReachable: boolean | null;
  /** "3g", "4g" …; only set on a cellular connection. */
  cellularGeneration?: string;
}

export interface Reachability {
  fetch(): Promise<NetworkState>;
  addListener(listener: (state: NetworkState) => void): Subscription;
}
