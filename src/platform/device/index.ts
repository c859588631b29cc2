import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as PhoneDevice from 'expo-device';
import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { readCountry, readLocales, readTimezone } from './locales';
import type { Device } from './types';

const isIos = Platform.OS === 'ios';
const isTablet = PhoneDevice.deviceType === PhoneDevice.DeviceType.TABLET;

/** Infers the camera cutout from the top safe-area inset, or from a side inset in landscape. */
function getCameraInset(): number {
  const { top = 0, left = 0, right = 0 } = initialWindowMetrics?.insets ?? {};
  return isTablet ? 0 : Math.max(top, left, right);
}

const cameraInset = getCameraInset();
const hasDynamicIsland = isIos && cameraInset > 50;

async function getUniqueId(): Promise<string> {
  if (!isIos) return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}

const timezone = readTimezone();

function readClock(timeZone: string): string {
  return new Intl.DateTimeFormat('en', {
    dateStyle: 'short',
    timeStyle: 'short',
    timeZone,
  }).format();
}

export const device: Device = {
  platform: isIos ? 'ios' : 'android',
  isBrowser: false,
  isTablet,
  hasNotch: cameraInset > 30 && !hasDynamicIsland,
  hasDynamicIsland,
  appName: Application.applicationName ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  storeBuildNumber: Application.nativeBuildVersion ?? '',
  bundleId: Application.applicationId ?? '',
  brand: PhoneDevice.brand ?? '',
  model: PhoneDevice.modelName ?? '',
  modelId: PhoneDevice.modelId ?? PhoneDevice.designName ?? '',
  // Not expo-device's name: many Android phones give their build's fingerprint, an iPad "iPadOS".
  systemName: isIos ? 'iOS' : 'Android',
  systemVersion: PhoneDevice.osVersion ?? '',
  country: readCountry(),
  timezone,
  locales: readLocales(),

  hasNewTimezone() {
    const current = readTimezone();
    if (!timezone || !current || current === timezone) return false;
    return readClock(current) !== readClock(timezone);
  },
  getApiLevel: async () => PhoneDevice.platformApiLevel ?? 0,
  getDeviceName: async () => PhoneDevice.deviceName ?? '',
  isPictureInPictureSupported: () =>
    isIos
      ? Promise.resolve(true)
      : PhoneDevice.hasPlatformFeatureAsync('android.software.picture_in_picture'),
  isEmulator: async () => !PhoneDevice.isDevice,
  getManufacturer: async () => PhoneDevice.manufacturer ?? '',
  getUserAgent: async () => (await Constants.getWebViewUserAgentAsync()) ?? '',
  getUniqueId,
  getTotalMemory: async () => PhoneDevice.totalMemory ?? 0,
};
