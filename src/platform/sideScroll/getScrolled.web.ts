import type { NativeScrollEvent } from 'react-native';
import { textDirection } from '#/platform/textDirection';

// Web offsets are measured from the first item and are negative in RTL.

export function getScrolled({ contentOffset }: NativeScrollEvent): number {
  return Math.abs(contentOffset.x);
}

export function getOffset(scrolled: number, _contentWidth: number, _width: number): number {
  return textDirection.isRTL ? -scrolled : scrolled;
}
