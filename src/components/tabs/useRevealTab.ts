import { useRef } from 'react';
import type { LayoutChangeEvent, LayoutRectangle, ScrollViewInstance } from 'react-native';
import { scrollToDistance } from '#/platform/sideScroll/scrollToDistance';
import { textDirection } from '#/platform/textDirection';

/** Scrolls a row of tabs so that the selected one is in the middle, and never cut off. */
export function useRevealTab() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const metrics = useRef({ width: 0, contentWidth: 0 });
  const tabs = useRef(new Map<number, LayoutRectangle>());

  const reveal = (index: number) => {
    const tab = tabs.current.get(index);
    const { width, contentWidth } = metrics.current;
    if (!tab || contentWidth <= width) return;
    const middle = tab.x + tab.width / 2;
    const distance = textDirection.isRTL ? contentWidth - middle : middle;
    scrollToDistance(scrollView.current, distance - width / 2, metrics.current);
  };
  return {
    reveal,
    measureTab:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        void tabs.current.set(index, nativeEvent.layout),
    scrollViewProps: {
      ref: scrollView,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        metrics.current.width = nativeEvent.layout.width;
      },
      onContentSizeChange: (contentWidth: number) => {
        metrics.current.contentWidth = contentWidth;
      },
    },
  };
}
