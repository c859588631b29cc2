import type { ScrollViewInstance } from 'react-native';
import { getOffset } from './getScrolled';

/** Scrolls smoothly to a distance from the first item, or as close as the content allows. */
export function scrollToDistance(
  scrollView: ScrollViewInstance | null,
  distance: number,
  { width, contentWidth }: { width: number; contentWidth: number },
): void {
  const clamped = Math.max(0, Math.min(distance, contentWidth - width));
  scrollView?.scrollTo({ x: getOffset(clamped, contentWidth, width), animated: true });
}
