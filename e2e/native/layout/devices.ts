import type { Insets, Size } from './hostTree';

export interface PhoneWindow extends Size {
  insets: Insets;
}

export interface Device {
  platform: 'android' | 'ios';
  isTablet: boolean;
  /** Arabic, as the launch after the change of language lays it out. */
  isArabic: boolean;
  isHeldSideways: boolean;
  /** Started by a push or a widget, before there is a window. */
  hasNoWindow: boolean;
  /** Pixels per point. */
  scale: number;
  fontScale: number;
  portrait: PhoneWindow;
  landscape: PhoneWindow;
}

const createWindow = (width: number, height: number, top: number, bottom: number, side = 0) => ({
  width,
  height,
  insets: { top, bottom, left: side, right: side },
});

function getWindows(name: string): Pick<Device, 'portrait' | 'landscape'> {
  const isIos = name.startsWith('ios');
  const has = (option: string) => name.includes(`-${option}`);
  if (has('tablet')) {
    const [width, height, bottom] = isIos ? [820, 1180, 20] : [800, 1280, 24];
    return {
      portrait: createWindow(width, height, 24, bottom),
      landscape: createWindow(height, width, 24, bottom),
    };
  }
  if (has('small')) {
    const [width, height] = isIos ? [320, 568] : [360, 640];
    return {
      portrait: createWindow(width, height, 20, 0),
      landscape: createWindow(height, width, isIos ? 0 : 20, 0),
    };
  }
  if (isIos) {
    return {
      portrait: createWindow(390, 844, 47, 34),
      landscape: createWindow(844, 390, 0, 21, 47),
    };
  }
  const landscape = createWindow(800, 360, 24, has('buttons') ? 0 : 24);
  if (has('buttons')) landscape.insets.right = 48;
  return { portrait: createWindow(360, 800, 24, has('buttons') ? 48 : 24), landscape };
}

/** The device that a screenshot variant names, such as `android-tablet-arabic`. */
export function getDevice(variant: string): Device {
  const has = (option: string) => variant.includes(`-${option}`);
  return {
    platform: variant.startsWith('ios') ? 'ios' : 'android',
    isTablet: has('tablet'),
    isArabic: has('arabic'),
    isHeldSideways: has('landscape'),
    hasNoWindow: has('no-insets'),
    scale: has('tablet') || has('small') ? 2 : 3,
    fontScale: has('large-text') ? 2 : 1,
    ...getWindows(variant),
  };
}
