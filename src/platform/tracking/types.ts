/** "undetermined" until the user has answered the system's question. */
export type TrackingPermission = 'granted' | 'denied' | 'undetermined';

export interface AdvertisingId {
  advertisingId: string;
  isLimitAdTrackingEnabled: boolean;
}

/** The system's own question whether the user may be tracked; where there is none, the answer is yes. */
export interface Tracking {
  getPermission(): Promise<TrackingPermission>;
  /** Shows the question, unless it was answered before. */
  requestPermission(): Promise<TrackingPermission>;
  /** Nothing where devices have no such id. */
  getAdvertisingId(): Promise<AdvertisingId | undefined>;
}
