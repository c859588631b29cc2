import { device } from '#/platform/device';
import { Style } from '#/theme/Style';

interface Size {
  width: number;
  height: number;
}

/** Full-screen video is landscape on a device; a browser window doesn't rotate. */
function getFullScreenSize(): Size {
  const { DEVICE_WIDTH: width, DEVICE_HEIGHT: height } = Style;
  if (device.isBrowser) return { width, height };
  return { width: Math.max(width, height), height: Math.min(width, height) };
}

/** The video's size, in full screen or above the details panel. */
export function getPlayerDimensions(isFullScreen: boolean): Size {
  if (isFullScreen) return getFullScreenSize();
  const width = Math.min(Style.DEVICE_WIDTH, Style.DEVICE_HEIGHT);
  return { width, height: Math.ceil((width / 16) * 9) };
}
