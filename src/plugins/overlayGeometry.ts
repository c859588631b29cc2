import { useSelector } from 'react-redux';
import { isTablet } from '#/base/deviceType';
import { LanguageSelectors } from '#/labels/language/selectors';

/** The margins that keep an overlay clear of the player's controls. */
export const OVERLAY_TOP = isTablet ? 60 : 45;
/** Clears the seek bar and the row of buttons above it. */
export const OVERLAY_BOTTOM = 100;
export const OVERLAY_SIDE = 60;

/** The style keys that mean the screen's left and right. */
export interface ScreenSides {
  left: 'start' | 'end';
  right: 'start' | 'end';
}

/** Overlays are placed around the video, which isn't mirrored in RTL as `left` and `right` are. */
export function useScreenSides(): ScreenSides {
  const isRTL = useSelector(LanguageSelectors.getIsRTL);
  return isRTL ? { left: 'end', right: 'start' } : { left: 'start', right: 'end' };
}
