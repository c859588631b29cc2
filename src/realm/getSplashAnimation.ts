import { isTablet } from '#/base/deviceType';

/**
 * A vector animation: `fr` is its frame rate, `op` its last frame. Nothing plays without a frame
 * rate.
 */
export interface SplashAnimation {
  fr?: number;
  op?: number;
}

/** This build has no splash animation; a client's animation files go here. */
const animations: Record<'phone' | 'tabletLandscape' | 'tabletPortrait', SplashAnimation> = {
  phone: {},
  tabletLandscape: {},
  tabletPortrait: {},
};

/** A tablet prefers the animation for its orientation and falls back to the other one. */
export function getSplashAnimation(isLandscape = true): SplashAnimation {
  const { phone, tabletLandscape, tabletPortrait } = animations;
  if (!isTablet) return phone;
  const [first, second] = isLandscape
    ? [tabletLandscape, tabletPortrait]
    : [tabletPortrait, tabletLandscape];
  return [first, second].find(({ fr }) => fr) ?? phone;
}
