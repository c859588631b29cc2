import type { ViewStyle } from 'react-native';
import { OVERLAY_BOTTOM, OVERLAY_SIDE, OVERLAY_TOP, type ScreenSides } from '../overlayGeometry';

const WIDTH_SHARE = 0.4;
/** Only an upright window is this narrow: a browser's doesn't rotate for full screen. */
const MIN_WIDTH = 260;
const POSITION = /^(top|centre|bottom)(Left|Middle|Right)$/;

/** The pop-up's box for a `LiveLikePopupPosition`; an unknown position gets no offsets. */
export function getPopupStyle(
  position: string | undefined,
  window: { width: number; height: number },
  { left, right }: ScreenSides,
): ViewStyle {
  const [, row, column] = POSITION.exec(position ?? '') ?? [];
  const width = Math.max(window.width * WIDTH_SHARE, MIN_WIDTH);
  return {
    width,
    maxHeight: window.height - OVERLAY_TOP - OVERLAY_BOTTOM,
    ...(row === 'top' && { top: OVERLAY_TOP }),
    ...(row === 'bottom' && { bottom: OVERLAY_BOTTOM }),
    ...(column === 'Left' && { [left]: OVERLAY_SIDE }),
    ...(column === 'Middle' && { [left]: (window.width - width) / 2 }),
    ...(column === 'Right' && { [right]: OVERLAY_SIDE }),
  };
}
