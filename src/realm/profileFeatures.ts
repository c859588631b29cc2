import type { ProfileFeature } from './types';
import { DisplayMode } from './vocabulary';

export function isProfileFeatureVisible(feature: ProfileFeature | undefined): boolean {
  return feature?.display !== DisplayMode.HIDE;
}

export function getProfileFeatureDefault<Value>(
  isEnabled: boolean,
  feature: ProfileFeature<Value> | undefined,
): Value | undefined {
  return isEnabled && isProfileFeatureVisible(feature) ? feature?.defaultValue : undefined;
}
