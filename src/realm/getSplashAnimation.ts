import phone from '#/assets/animations/splash-phone.generated.json';
import tablet from '#/assets/animations/splash-tablet.generated.json';
import { buildConfig } from '#/base/buildConfig';
import { isTablet } from '#/base/deviceType';
import type { AnimationDocument } from '#/platform/vectorAnimation/types';

/** A client's splash animations. Without one, its splash shows the large logo. */
interface SplashAnimations {
  phone?: AnimationDocument;
  tabletLandscape?: AnimationDocument;
  tabletPortrait?: AnimationDocument;
}

const CLIENT_ANIMATIONS: Record<string, SplashAnimations> = {
  'qor.vantor': { phone, tabletLandscape: tablet, tabletPortrait: tablet },
};

/** A tablet prefers the animation for its orientation and falls back to the other one. */
export function getSplashAnimation(isLandscape = true): AnimationDocument {
  const animations = CLIENT_ANIMATIONS[buildConfig.NORV_REALM] ?? {};
  const { tabletLandscape, tabletPortrait } = animations;
  const forTablet = isLandscape
    ? (tabletLandscape ?? tabletPortrait)
    : (tabletPortrait ?? tabletLandscape);
  return (isTablet ? forTablet : undefined) ?? animations.phone ?? {};
}
