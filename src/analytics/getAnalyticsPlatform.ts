/*
 * Picks the device type for analytics: iOS first, then Galaxy, otherwise Android.
 */
import { isGalaxy, isIos } from '#/base/deviceType';
import { DeviceTypes } from '#/realm/vocabulary';

export function getAnalyticsPlatform() {
  if (isIos) return DeviceTypes.IOS;
  return isGalaxy ? DeviceTypes.GALAXY : DeviceTypes.ANDROID;
}
