import { device } from '#/platform/device';
import { buildConfig } from './buildConfig';
import { DeviceInfo } from './DeviceInfo';

export const isIos = device.platform === 'ios';
export const isAndroid = device.platform === 'android';
export const isGalaxy = isAndroid && buildConfig.NORV_DEVICE === 'galaxy';
export const isAmazon = isAndroid && buildConfig.IS_AMAZON_DEVICE;
export const isGoogle = isAndroid && !isGalaxy && !isAmazon;
export const isTablet = DeviceInfo.isTablet;

export function getDeviceType(): 'tablet' | 'mobile' {
  return isTablet ? 'tablet' : 'mobile';
}
