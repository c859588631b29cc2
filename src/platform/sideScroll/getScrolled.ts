import type { NativeScrollEvent } from 'react-native';
import { textDirection } from '#/platform/textDirection';

/**
 * How far something that scrolls sideways is from its first item. Phones count from the left end,
 * which is the last item where the reading goes from right to left.
 */
export function getScrolled(event: NativeScrollEvent): number {
  const { contentOffset, contentSize, layoutMeasurement } = event;
  return textDirection.isRTL
    ? contentSize.width - layoutMeasurement.width - contentOffset.x
    : contentOffset.x;
}
