import type { NativeScrollEvent } from 'react-native';
import { textDirection } from '#/platform/textDirection';

// A browser counts from the first item, below 0 where the reading goes from right to left.

export function getScrolled({ contentOffset }: NativeScrollEvent): number {
  return Math.abs(contentOffset.x);
}

export function getOffset(scrolled: number, _contentWidth: number, _width: number): number {
  return textDirection.isRTL ? -scrolled : scrolled;
}
