import type { NativeScrollEvent } from 'react-native';
import { textDirection } from '#/platform/textDirection';

// Native offsets are measured from the left edge, which is the last item in RTL.

/** Horizontal scroll distance from the first item. */
export function getScrolled(event: NativeScrollEvent): number {
  const { contentOffset, contentSize, layoutMeasurement } = event;
  return textDirection.isRTL
    ? contentSize.width - layoutMeasurement.width - contentOffset.x
    : contentOffset.x;
}

/** Converts a distance from the first item to a scroll offset. */
export function getOffset(scrolled: number, contentWidth: number, width: number): number {
  return textDirection.isRTL ? contentWidth - width - scrolled : scrolled;
}
