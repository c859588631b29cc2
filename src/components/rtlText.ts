import type { ReactNode } from 'react';
import { isAndroid } from '#/base/deviceType';
import { textDirection } from '#/platform/textDirection';

export const RTL_MARK = '\u200F';
export const THIN_SPACE = '\u2009';

/** Makes a text that begins with figures or foreign words read from the right. */
export function addRtlMark(text: ReactNode): [string, ReactNode] {
  return [RTL_MARK, text];
}

/** Figures and signs that keep their order in every language, as the time on a seek bar does. */
export const keepLeftToRight = (text: string): string => `\u2066${text}\u2069`;

/** A text in a language of its own, such as a subtitle, which may run against the page. */
export const keepOwnDirection = (text: string): string => `\u2068${text}\u2069`;

/** Android cuts off the last glyph of a right-to-left text unless something follows it. */
export function fixFontCropping<Text extends string | undefined>(text: Text): Text | string {
  return text && isAndroid && textDirection.isRTL ? `${text}${THIN_SPACE}` : text;
}
