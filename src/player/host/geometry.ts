import { isIos, isTablet } from '#/base/deviceType';
import { windowInsets } from '#/platform/safeArea';
import { textDirection } from '#/platform/textDirection';
import { Style } from '#/theme/Style';
import { type Corners, PlayerDisplayType } from '../config/vocabulary';

export interface Size {
  width: number;
  height: number;
}

/** In points; `x` is measured from the start edge (the right edge in RTL). */
export interface Frame extends Size {
  x: number;
  y: number;
}

export const MINI_PLAYER_HEIGHT = isTablet ? 200 : 110;
export const MINI_PLAYER_WIDTH = Math.ceil((MINI_PLAYER_HEIGHT * 16) / 9);
export const MINI_PLAYER_PADDING = isTablet ? Style.GUTTER : Style.GUTTER_SMALL;
/** Includes the border above the bar. */
const MINI_BAR_HEIGHT = Style.MINI_BAR_HEIGHT + 1;
const IOS_TABLET_OVERLAP = 4;

/** The size of the host's container. */
export const getHostSize = (): Size =>
  isIos
    ? { width: Style.SCREEN_WIDTH, height: Style.SCREEN_HEIGHT }
    : { width: Style.DEVICE_WIDTH, height: Style.DEVICE_HEIGHT };

/** The part of Android's window that lies behind the system bars, which the app keeps clear. */
function getSystemBarsHeight(): number {
  if (isIos) return 0;
  const { top, bottom } = windowInsets.get();
  const bars = top + bottom;
  const missing = Style.SCREEN_HEIGHT - Style.DEVICE_HEIGHT;
  // Some versions report the window without its bars. In split screen, far more is missing.
  return missing > bars ? bars : bars - missing;
}

/** The height of the player above a page, without the system's bars. */
export const getPageHeight = (): number =>
  getHostSize().height - Style.STATUS_BAR_HEIGHT - getSystemBarsHeight();

/** Bottom space reserved by the system and the screen. */
function getBottomOffset(hasBottomTabs: boolean): number {
  const tabs = hasBottomTabs ? Style.BOTTOM_TABS_HEIGHT : 0;
  if (isIos) {
    const space = Style.BOTTOM_SPACE_HEIGHT;
    return tabs + (isTablet && space > 0 ? space - IOS_TABLET_OVERLAP : space);
  }
  return tabs + getSystemBarsHeight();
}

function getCornerPosition(corner: Corners, { width, height }: Size, bottomOffset: number) {
  const near = MINI_PLAYER_PADDING;
  const far = width - MINI_PLAYER_WIDTH - MINI_PLAYER_PADDING;
  const isAtStart = corner.includes('LEFT') !== textDirection.isRTL;
  return {
    x: isAtStart ? near : far,
    y: corner.includes('TOP')
      ? Style.STATUS_BAR_HEIGHT + Style.NAVI_BAR_HEIGHT
      : height - MINI_PLAYER_HEIGHT - MINI_PLAYER_PADDING - bottomOffset,
  };
}

/** The player's frame for a display type. */
export function getFrame(
  displayType: PlayerDisplayType,
  { corner, hasBottomTabs }: { corner: Corners; hasBottomTabs: boolean },
): Frame {
  const size = getHostSize();
  const bottomOffset = getBottomOffset(hasBottomTabs);
  switch (displayType) {
    case PlayerDisplayType.MINIPLAYER: {
      const place = getCornerPosition(corner, size, bottomOffset);
      return { ...place, width: MINI_PLAYER_WIDTH, height: MINI_PLAYER_HEIGHT };
    }
    case PlayerDisplayType.MINIBAR: {
      const space = hasBottomTabs ? 0 : Style.BOTTOM_SPACE_HEIGHT;
      const y = size.height - MINI_BAR_HEIGHT - bottomOffset;
      return { x: 0, y, width: size.width, height: MINI_BAR_HEIGHT + space };
    }
    case PlayerDisplayType.CLOSED:
      return { x: 0, y: size.height, width: size.width, height: 0 };
    case PlayerDisplayType.EMBEDDED:
      return { x: 0, y: Style.STATUS_BAR_HEIGHT, width: size.width, height: getPageHeight() };
    default:
      return { x: 0, y: 0, ...size };
  }
}
