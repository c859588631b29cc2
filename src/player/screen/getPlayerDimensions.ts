import { device } from '#/platform/device';
import { Style } from '#/theme/Style';

interface Size {
  width: number;
  height: number;
}

/** A picture in full screen lies on the device's long side; a browser's window stays as it is. */
function getFullScreenSize(): Size {
  const { DEVICE_WIDTH: width, DEVICE_HEIGHT: height } = Style;
  if (device.isBrowser) return { width, height };
  return { width: Math.max(width, height), height: Math.min(width, height) };
}

/** The size of the picture, in full screen or above its panel. */
export function getPlayerDimensions(isFullScreen: boolean): Size {
  if (isFullScreen) return getFullScreenSize();
  const width = Math.min(Style.DEVICE_WIDTH, Style.DEVICE_HEIGHT);
  return { width, height: Math.ceil((width / 16) * 9) };
}
