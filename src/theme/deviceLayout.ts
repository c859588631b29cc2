import { getDeviceType, isTablet } from '#/base/deviceType';
import { HorizontalAlignment } from '#/content/pageVocabulary';
import { Style } from './Style';

const MAX_ENTRIES = 3;

/** Picks the styles for the current device type. */
export function setDeviceStyle<Styles extends object>(
  styles: Partial<Record<string, Styles>>,
): Partial<Styles> {
  if (Object.keys(styles).length > MAX_ENTRIES) return {};
  return styles[getDeviceType()] ?? {};
}

/** Tablets use their longer side, regardless of orientation. */
export function getDeviceWidth(): number {
  const { DEVICE_WIDTH, DEVICE_HEIGHT } = Style;
  return isTablet ? Math.max(DEVICE_WIDTH, DEVICE_HEIGHT) : DEVICE_WIDTH;
}

export function getImageHeight(width: number): number {
  return (width * 9) / 16;
}

export function convertAlignmentToFlex(
  name?: string,
): 'flex-start' | 'center' | 'flex-end' | undefined {
  if (name === HorizontalAlignment.LEFT) return 'flex-start';
  if (name === HorizontalAlignment.CENTER) return 'center';
  return name === HorizontalAlignment.RIGHT ? 'flex-end' : undefined;
}
