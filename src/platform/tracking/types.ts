/** "undetermined" until the user has responded to the system prompt. */
export type TrackingPermission = 'granted' | 'denied' | 'undetermined';

export interface AdvertisingId {
  advertisingId: string;
  isLimitAdTrackingEnabled: boolean;
}

/** The OS tracking permission; always granted on platforms without a prompt. */
export interface Tracking {
  getPermission(): Promise<TrackingPermission>;
  /** Shows the prompt, unless the user has already responded. */
  requestPermission(): Promise<TrackingPermission>;
  /** Undefined on platforms without an advertising id. */
  getAdvertisingId(): Promise<AdvertisingId | undefined>;
}
