import { RTL_MARK } from '#/components/rtlText';

/** Makes a text that begins with figures or foreign words read from the right. */
export function getAlignedText(text: string, isRTL: boolean): string {
  return isRTL ? RTL_MARK + text : text;
}
