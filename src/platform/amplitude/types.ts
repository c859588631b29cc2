export interface AmplitudeOptions {
  trackingSessionEvents: boolean;
  serverZone: 'US' | 'EU';
  optOut: boolean;
}

/** Calls take effect in order, and do nothing until `init` has been called without `optOut`. */
export interface AmplitudeSdk {
  init(apiKey: string, options: AmplitudeOptions): Promise<void>;
  track(event: string, properties?: Record<string, unknown>): Promise<void>;
  setUserId(id: string | undefined): Promise<void>;
  identify(properties: Record<string, string | number | boolean>): Promise<void>;
  reset(): Promise<void>;
  setOptOut(isOptedOut: boolean): Promise<void>;
}
