import { DeviceInfo } from '#/base/DeviceInfo';
import { getAnalyticsPlatform } from './getAnalyticsPlatform';

/** What an event says about the device it comes from. */
export function buildDeviceMetadata() {
  return {
    appVersion: DeviceInfo.appVersion,
    deviceType: DeviceInfo.deviceBrandAndModel,
    platform: getAnalyticsPlatform(),
  };
}
