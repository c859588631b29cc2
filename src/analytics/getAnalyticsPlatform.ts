import { isGalaxy, isIos } from '#/app/deviceType';
import { DeviceTypes } from '#/realm/vocabulary';

export function getAnalyticsPlatform() {
  if (isIos) return DeviceTypes.IOS;
  return isGalaxy ? DeviceTypes.GALAXY : DeviceTypes.ANDROID;
}
