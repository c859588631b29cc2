import { DeviceInfo } from '#/base/DeviceInfo';
import { isAmazon, isGalaxy, isIos } from '#/base/deviceType';
import { settings } from '#/platform/settings';

function getDeviceClass(): string {
  if (isAmazon) return 'FIRE_TABLET';
  const platform = isIos ? 'IOS' : isGalaxy ? 'GALAXY' : 'ANDROID';
  return `${platform}_${DeviceInfo.isTablet ? 'TABLET' : 'PHONE'}`;
}

/** The API key for the current device class. */
export function apiKey(): string {
  const keys: Partial<Record<string, string>> = settings.apiKeys;
  return keys[getDeviceClass()] ?? settings.apiKeys.IOS_PHONE;
}
