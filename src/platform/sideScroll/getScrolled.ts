import type { NativeScrollEvent } from 'react-native';
import { textDirection } from '#/platform/textDirection';

// Phones count from the left end, which is the last item where the reading goes from right to left.

/** How far something that scrolls sideways is from its first item. */
export function getScrolled(event: NativeScrollEvent): number {
  const { contentOffset, contentSize, layoutMeasurement } = event;
  return textDirection.isRTL
    ? contentSize.width - layoutMeasurement.width - contentOffset.x
    : contentOffset.x;
}

/** Where to scroll for something to be that far from its first item. */
export function getOffset(scrolled: number, contentWidth: number, width: number): number {
  return textDirection.isRTL ? contentWidth - width - scrolled : scrolled;
}
