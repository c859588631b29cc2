/** Settings stored locally on the device. */
export const SettingsOptionKey = {
  DOWNLOAD_QUALITY: 'downloadQuality',
  DOWNLOAD_WIFI_ONLY: 'downloadWifiOnly',
  BANDWIDTH_POLICY_MODE: 'bandwidthPolicyMode',
  PLAYBACK_QUALITY: 'playbackQuality',
  USE_MOBILE_DATA_FOR_VIDEOS: 'useMobileDataForVideos',
} as const;
export type SettingsOptionKey = (typeof SettingsOptionKey)[keyof typeof SettingsOptionKey];

export const DownloadQualities = { HIGH: 'HIGH', MEDIUM: 'MEDIUM', LOW: 'LOW' } as const;
export type DownloadQualities = (typeof DownloadQualities)[keyof typeof DownloadQualities];

/** Limits the player's bandwidth. The values are persisted on the device. */
export const RNBandwidthPolicyMode = {
  AUTO: 'AUTO',
  UNLIMITED: 'UNLIMITED',
  DATA_SAVER: 'DATA_SAVER',
} as const;
export type RNBandwidthPolicyMode =
  (typeof RNBandwidthPolicyMode)[keyof typeof RNBandwidthPolicyMode];

export interface SettingsState {
  downloadQuality: DownloadQualities;
  downloadWifiOnly?: boolean;
  bandwidthPolicyMode?: RNBandwidthPolicyMode;
  /** Legacy form of `bandwidthPolicyMode`. */
  playbackQuality?: string;
  useMobileDataForVideos: boolean;
  [key: string]: unknown;
}

export interface SettingsUpdate {
  key: string;
  value: unknown;
}
