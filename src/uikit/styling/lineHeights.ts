import { Platform } from 'react-native';
import { Direction } from '../theme/vocabulary';

/** Right-to-left scripts keep the line height that their fonts have by nature. */
export function isLineHeightApplicable(direction: Direction | undefined): boolean {
  return direction !== Direction.RTL;
}

/** The natural line height of Arabic is too low for the buttons of a television. */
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
