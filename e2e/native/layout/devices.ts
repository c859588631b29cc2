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
  /** A notch stays when the status bar is hidden. */
  hasNotch: boolean;
  /** Started by a push or a widget, before there is a window. */
  hasNoWindow: boolean;
  /** Pixels per point. */
  scale: number;
  fontScale: number;
  /** The display, if the app shares it with another. */
  display?: Size;
  portrait: PhoneWindow;
  landscape: PhoneWindow;
}

const createWindow = (
  [width, height]: [number, number],
  [top, bottom]: [number, number],
  [left, right] = [0, 0],
): PhoneWindow => ({ width, height, insets: { top, right, bottom, left } });

type Sizes = [ios: [number, number], android: [number, number]];
const TABLETS: Sizes = [
  [820, 1180],
  [800, 1280],
];
const SMALL_TABLETS: Sizes = [
  [744, 1133],
  [600, 960],
];

/** The device that a screenshot variant names, such as `android-tablet-arabic`. */
export function getDevice(variant: string): Device {
  const has = (option: string) => variant.includes(`-${option}`);
  const isIos = variant.startsWith('ios');
  let portrait = isIos ? createWindow([390, 844], [47, 34]) : createWindow([360, 800], [24, 24]);
  let display: Size | undefined;
  let landscape = isIos
    ? createWindow([844, 390], [0, 21], [47, 47])
    : createWindow([800, 360], [24, 24]);
  if (has('tablet')) {
    const [ios, android] = has('small') ? SMALL_TABLETS : TABLETS;
    portrait = createWindow(isIos ? ios : android, [24, 20]);
    landscape = createWindow([portrait.height, portrait.width], [24, 20]);
  } else if (has('buttons')) {
    portrait = createWindow([360, 800], [24, 48]);
    landscape = createWindow([800, 360], [24, 0], [0, 48]);
  } else if (has('small')) {
    // Android phones of this size have three buttons.
    portrait = isIos ? createWindow([320, 568], [20, 0]) : createWindow([360, 640], [24, 48]);
    landscape = isIos
      ? createWindow([568, 320], [0, 0])
      : createWindow([640, 360], [24, 0], [0, 48]);
  } else if (has('split') && !isIos) {
    // The upper part of the display. Android ignores the app's orientation there.
    display = portrait;
    portrait = createWindow([360, 400], [24, 0]);
    landscape = portrait;
  }
  return {
    platform: isIos ? 'ios' : 'android',
    isTablet: has('tablet'),
    isArabic: has('arabic'),
    isHeldSideways: has('landscape'),
    hasNotch: isIos && !has('tablet') && !has('small'),
    hasNoWindow: has('no-insets'),
    scale: has('tablet') || has('small') ? 2 : 3,
    fontScale: has('large-text') ? 2 : 1,
    display,
    portrait,
    landscape,
  };
}
