/*
 * Collects the app version, the device model and the analytics platform into one flat object.
 */
import { DeviceInfo } from '#/base/DeviceInfo';
import { getAnalyticsPlatform } from './getAnalyticsPlatform';

/** Analytics metadata for the device. */
export function buildDeviceMetadata() {
  return {
    appVersion: DeviceInfo.appVersion,
    deviceType: DeviceInfo.deviceBrandAndModel,
    platform: getAnalyticsPlatform(),
  };
}
