import { isIos } from '#/base/deviceType';
import { SupportedFeatures } from '#/realm/SupportedFeatures';

export function isCastDeviceButtonEnabled(): boolean {
  const { enableAirplay, enableChromecast } = SupportedFeatures.dynamic;
  return (isIos && enableAirplay) || enableChromecast;
}
