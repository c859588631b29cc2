import { isTablet } from '#/base/deviceType';

/** A vector animation: `fr` is its frame rate, `op` its last frame. Without a rate nothing plays. */
export interface SplashAnimation {
  fr?: number;
  op?: number;
}

/** This build carries no splash animation; a client's documents take these places. */
const animations: Record<'phone' | 'tabletLandscape' | 'tabletPortrait', SplashAnimation> = {
  phone: {},
  tabletLandscape: {},
  tabletPortrait: {},
};

/** A tablet prefers the document made for the way it is held and makes do with the other one. */
export function getSplashAnimation(isLandscape = true): SplashAnimation {
  const { phone, tabletLandscape, tabletPortrait } = animations;
  if (!isTablet) return phone;
  const [first, second] = isLandscape
    ? [tabletLandscape, tabletPortrait]
    : [tabletPortrait, tabletLandscape];
  return [first, second].find(({ fr }) => fr) ?? phone;
}
