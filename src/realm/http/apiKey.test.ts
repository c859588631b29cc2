import { DeviceInfo } from '#/base/DeviceInfo';
import * as deviceType from '#/base/deviceType';
import { settings } from '#/platform/settings';
import { apiKey } from './apiKey';

jest.mock('#/base/deviceType', () => ({
  __esModule: true,
  isAmazon: false,
  isGalaxy: false,
  isIos: false,
}));
jest.mock('#/base/DeviceInfo', () => ({ DeviceInfo: { isTablet: false } }));

test.each([
  [{ isAmazon: true }, false, 'FIRE_TABLET'],
  [{ isGalaxy: true }, true, 'GALAXY_TABLET'],
  [{ isIos: true }, false, 'IOS_PHONE'],
  [{}, false, 'ANDROID_PHONE'],
] as const)('a device with %j, tablet %s, uses the %s key', (kind, isTablet, deviceClass) => {
  Object.assign(deviceType, { isAmazon: false, isGalaxy: false, isIos: false }, kind);
  Object.assign(DeviceInfo, { isTablet });
  expect(apiKey()).toBe(settings.apiKeys[deviceClass]);
});
