import { getDeviceType, isTablet } from '#/base/deviceType';
import { HorizontalAlignment } from '#/content/pageVocabulary';
import { Style } from './Style';

const MAX_ENTRIES = 3;

/** The styles of the device's kind, out of a map that has them for each. */
export function setDeviceStyle<Styles extends object>(
  styles: Partial<Record<string, Styles>>,
): Partial<Styles> {
  if (Object.keys(styles).length > MAX_ENTRIES) return {};
  return styles[getDeviceType()] ?? {};
}

/** A tablet counts by its longer side, however it is held. */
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
