import { unbuilt } from '#/app/unbuilt';

/** A vector animation: `fr` is its frame rate, `op` its last frame. Without a rate nothing plays. */
export interface SplashAnimation {
  fr?: number;
  op?: number;
}

export function getSplashAnimation(_isLandscape?: boolean): SplashAnimation {
  return unbuilt('getSplashAnimation');
}
