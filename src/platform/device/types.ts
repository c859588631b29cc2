export interface DeviceLocale {
  languageCode: string;
  regionCode: string;
}

/** Device information available synchronously at start-up. */
export interface DeviceConstants {
  /** A browser is treated as Android. */
  platform: 'ios' | 'android';
  isBrowser: boolean;
  isTablet: boolean;
  hasNotch: boolean;
  hasDynamicIsland: boolean;
  appName: string;
  appVersion: string;
  storeBuildNumber: string;
  bundleId: string;
  brand: string;
  model: string;
  modelId: string;
  systemName: string;
  systemVersion: string;
  /** Two-letter country code from the device's region settings. */
  country: string;
  timezone: string;
  /** In order of preference. */
  locales: DeviceLocale[];
}

/** Device information that must be queried. */
export interface DeviceQueries {
  /** True if the clock shows another time zone's hours than when JavaScript started. */
  hasNewTimezone(): boolean;
  getApiLevel(): Promise<number>;
  getDeviceName(): Promise<string>;
  isPictureInPictureSupported(): Promise<boolean>;
  isEmulator(): Promise<boolean>;
  getManufacturer(): Promise<string>;
  /** The system web view's user agent. */
  getUserAgent(): Promise<string>;
  getUniqueId(): Promise<string>;
  /** In bytes. */
  getTotalMemory(): Promise<number>;
}

export type Device = DeviceConstants & DeviceQueries;
