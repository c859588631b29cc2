import type { ReactNode } from 'react';
import { isAndroid } from '#/base/deviceType';
import { textDirection } from '#/platform/textDirection';

export const RTL_MARK = '\u200F';
export const THIN_SPACE = '\u2009';

/** Forces RTL direction on text that starts with digits or LTR words. */
export function addRtlMark(text: ReactNode): [string, ReactNode] {
  return [RTL_MARK, text];
}

/** Keeps digits and symbols left-to-right in every language, such as the time on a seek bar. */
export const keepLeftToRight = (text: string): string => `\u2066${text}\u2069`;

/** Isolates text, such as a subtitle, whose direction may differ from the layout's. */
export const keepOwnDirection = (text: string): string => `\u2068${text}\u2069`;

/** Android cuts off the last glyph of a right-to-left text unless something follows it. */
export function fixFontCropping<Text extends string | undefined>(text: Text): Text | string {
  return text && isAndroid && textDirection.isRTL ? `${text}${THIN_SPACE}` : text;
}
