import { Platform } from 'react-native';
import { Direction } from '../theme/vocabulary';

/** Right-to-left scripts keep their font's natural line height. */
export function isLineHeightApplicable(direction: Direction | undefined): boolean {
  return direction !== Direction.RTL;
}

/** Arabic's natural line height is too small for TV buttons. */
export function isNativeTVArabicLineHeight(direction: Direction | undefined): boolean {
  return direction === Direction.RTL && Platform.isTV;
}

export function getLineHeight(
  fontSizeMultiplier: number,
  lineHeightMultiplier: number,
  fontSize: number,
): number {
  return Math.round(fontSizeMultiplier * lineHeightMultiplier * fontSize);
}

export function getLineHeightWithDirection(
  fontSizeMultiplier: number,
  lineHeightMultiplier: number,
  fontSize: number,
  direction: Direction | undefined,
): number | undefined {
  if (!isLineHeightApplicable(direction)) return undefined;
  return getLineHeight(fontSizeMultiplier, lineHeightMultiplier, fontSize);
}
