import { DeviceInfo } from '#/base/DeviceInfo';
import { isTablet } from '#/base/deviceType';
import { DependencyManager, http } from '#/realm/DependencyManager';
import type { TokenState } from '#/session/types';

/** Registers this device's push token with the backend. */
export async function registerDevice(
  deviceToken: string,
  { isGuest, tokens }: TokenState,
): Promise<void> {
  await http().put(`/device/FIREBASE/${DeviceInfo.uuid}`, {
    deviceName: DeviceInfo.deviceName,
    deviceModel: DeviceInfo.model,
    deviceToken,
    deviceType: isTablet ? 'TABLET' : 'MOBILE',
    platformType: DeviceInfo.os.toUpperCase(),
    appName: DependencyManager.getInstance()?.appSettings.displayName,
    metaData: {
      appVersion: DeviceInfo.appVersion,
      brand: DeviceInfo.brand,
      buildNumber: DeviceInfo.buildNumber,
      bundleId: DeviceInfo.bundleId,
      deviceCountry: DeviceInfo.deviceCountry,
      deviceID: DeviceInfo.deviceID,
      deviceLocale: DeviceInfo.deviceLocale,
      manufacturer: DeviceInfo.manufacturer,
      os: DeviceInfo.os,
      osVersion: DeviceInfo.osVersion,
      timezone: DeviceInfo.timezone,
    },
    ...(isGuest && { guestUserRefreshToken: tokens.refreshToken }),
  });
}
