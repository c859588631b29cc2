import Constants from 'expo-constants';
import { hexadecimal } from '#/platform/crypto/hexadecimal';
import { readCountry, readLocales, readTimezone } from './locales';
import type { Device } from './types';

const uniqueIdKey = 'device';
const gibibyte = 1024 ** 3;

/** The id is stable for a browser as long as its localStorage persists. */
function readUniqueId(): string {
  const fresh = hexadecimal(crypto.getRandomValues(new Uint8Array(8)).buffer);
  try {
    const known = localStorage.getItem(uniqueIdKey);
    if (known) return known;
    localStorage.setItem(uniqueIdKey, fresh);
  } catch {
    // Storage is blocked, so the id lasts only for this page load.
  }
  return fresh;
}

/**
 * A browser is treated as an Android phone without insets, or as an Android tablet if the window's
 * short side is large enough. That mapping is defined here.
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
  // Lazy, because the first locale or time zone lookup is slow.
  get country() {
    return readCountry();
  },
  get timezone() {
    return readTimezone();
  },
  get locales() {
    return readLocales();
  },

  // Browsers update it.
  hasNewTimezone: () => false,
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
