import { isTablet } from '#/base/deviceType';
import { orientation } from '#/platform/orientation';

/** A phone stays upright until something that plays video lets it turn; a tablet is left alone. */
export function setAppOrientation(): void {
  if (!isTablet) orientation.lock('portrait');
}
