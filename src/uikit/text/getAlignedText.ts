import { RTL_MARK } from '#/text/rtlText';

/** Forces right-to-left direction on a string that starts with digits or left-to-right words. */
export function getAlignedText(text: string, isRTL: boolean): string {
  return isRTL ? RTL_MARK + text : text;
}
