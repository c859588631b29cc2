import type { NativeScrollEvent } from 'react-native';

/** A browser counts from the first item, below 0 where the reading goes from right to left. */
export function getScrolled({ contentOffset }: NativeScrollEvent): number {
  return Math.abs(contentOffset.x);
}
