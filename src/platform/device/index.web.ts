import Constants from 'expo-constants';
import { hexadecimal } from '#/platform/crypto/hexadecimal';
import { readCountry, readLocales, readTimezone } from './locales';
import type { Device } from './types';

const uniqueIdKey = 'device';
const gibibyte = 1024 ** 3;

/** The same browser is the same device as long as it keeps anything. */
function readUniqueId(): string {
  const fresh = hexadecimal(crypto.getRandomValues(new Uint8Array(8)).buffer);
  try {
    const known = localStorage.getItem(uniqueIdKey);
    if (known) return known;
    localStorage.setItem(uniqueIdKey, fresh);
  } catch {
    // The page may not keep anything: a device for as long as it is open.
  }
  return fresh;
}

/**
 * A browser counts as an Android phone without insets, or as an Android tablet where the window's
 * short side leaves room for one. This is the place that says so.
 */
export const device: Device = {
  platform: 'android',
  isBrowser: true,
  isTablet: Math.min(window.innerWidth, window.innerHeight) >= 600,
  hasNotch: false,
  hasDynamicIsland: false,
  appName: Constants.expoConfig?.name ?? '',
  appVersion: Constants.expoConfig?.version ?? '',
  storeBuildNumber: '0',
  bundleId: window.location.hostname,
  brand: 'Browser',
  model: Constants.deviceName ?? 'Browser',
  modelId: 'browser',
  systemName: 'Android',
  systemVersion: '14',
  // Looked up when asked for: the first question about languages or times is a slow one.
  get country() {
    return readCountry();
  },
  get timezone() {
    return readTimezone();
  },
  get locales() {
    return readLocales();
  },

  getApiLevel: async () => 34,
  getDeviceName: async () => Constants.deviceName ?? 'Browser',
  isPictureInPictureSupported: async () => document.pictureInPictureEnabled ?? false,
  isEmulator: async () => false,
  getManufacturer: async () => 'Browser',
  getUserAgent: async () => navigator.userAgent,
  getUniqueId: async () => readUniqueId(),
  getTotalMemory: async () =>
    ((navigator as Navigator & { deviceMemory?: number }).deviceMemory ?? 4) * gibibyte,
};
