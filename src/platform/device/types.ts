export interface DeviceLocale {
  languageCode: string;
  regionCode: string;
}

/** What is known of the device as soon as the application runs. */
export interface DeviceFacts {
  /** A browser counts as Android. */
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
  /** The country of the device's region settings, in two letters. */
  country: string;
  timezone: string;
  /** Most wanted first. */
  locales: DeviceLocale[];
}

/** What has to be asked for. */
export interface DeviceQueries {
  getApiLevel(): Promise<number>;
  getDeviceName(): Promise<string>;
  isPictureInPictureSupported(): Promise<boolean>;
  isEmulator(): Promise<boolean>;
  getManufacturer(): Promise<string>;
  /** How the system's web view names itself. */
  getUserAgent(): Promise<string>;
  getUniqueId(): Promise<string>;
  /** In bytes. */
  getTotalMemory(): Promise<number>;
}

export type Device = DeviceFacts & DeviceQueries;
