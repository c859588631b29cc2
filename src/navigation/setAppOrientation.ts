import { isTablet } from '#/base/deviceType';
import { orientation } from '#/platform/orientation';

/** Locks phones to portrait until a video player unlocks rotation; tablets are unaffected. */
export function setAppOrientation(): void {
  if (!isTablet) orientation.lock('portrait');
}
