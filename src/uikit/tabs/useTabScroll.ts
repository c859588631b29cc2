import { useEffect, useRef, useState } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollViewInstance,
} from 'react-native';
import { getScrolled } from '#/platform/sideScroll/getScrolled';
import { scrollToDistance } from '#/platform/sideScroll/scrollToDistance';

export interface TabScrollOptions {
  selectedItemIndex?: number;
  /** Called whenever the strip is found at its end; a host must tolerate repeats. */
  fetchNext?: () => void;
  /** Likewise at its start. */
  fetchAdjacent?: () => void;
}

const EDGE_TOLERANCE = 20;

/** Tracks a tab strip's edges and centres its selected tab once. Distances are from the first tab. */
export function useTabScroll(
  count: number,
  { selectedItemIndex, fetchNext, fetchAdjacent }: TabScrollOptions,
) {
  const scrollRef = useRef<ScrollViewInstance>(null);
  const metrics = useRef({ scrolled: 0, width: 0, contentWidth: 0 });
  const hasCentered = useRef(false);
  const [isMeasured, setMeasured] = useState(false);
  const [isAtStart, setAtStart] = useState(true);
  const [isAtEnd, setAtEnd] = useState(true);

  const update = (changes: Partial<typeof metrics.current>) => {
    metrics.current = { ...metrics.current, ...changes };
    const { scrolled, width, contentWidth } = metrics.current;
    if (!width || !contentWidth) return;
    const atStart = scrolled <= EDGE_TOLERANCE;
    const atEnd = scrolled + width >= contentWidth - EDGE_TOLERANCE;
    setMeasured(true);
    setAtStart(atStart);
    setAtEnd(atEnd);
    if (atEnd) fetchNext?.();
    if (atStart) fetchAdjacent?.();
  };

  useEffect(() => {
    if (hasCentered.current || !isMeasured) return;
    if (selectedItemIndex === undefined || selectedItemIndex >= count) return;
    hasCentered.current = true;
    const { width, contentWidth } = metrics.current;
    // Assumes tabs of equal width.
    const center = (contentWidth / count) * (selectedItemIndex + 0.5);
    scrollToDistance(scrollRef.current, center - width / 2, metrics.current);
  }, [isMeasured, selectedItemIndex, count]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    update({
      scrolled: getScrolled(nativeEvent),
      width: nativeEvent.layoutMeasurement.width,
      contentWidth: nativeEvent.contentSize.width,
    });

  return {
    isAtStart,
    isAtEnd,
    scrollByPage: (pages: 1 | -1) => {
      const { scrolled, width } = metrics.current;
      if (pages < 0 && scrolled <= EDGE_TOLERANCE) return;
      scrollToDistance(scrollRef.current, scrolled + pages * width, metrics.current);
    },
    scrollViewProps: {
      ref: scrollRef,
      onScroll,
      // Throttling may drop the last scroll event.
      onMomentumScrollEnd: onScroll,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => update({ width: nativeEvent.layout.width }),
      onContentSizeChange: (contentWidth: number) => update({ contentWidth }),
      scrollEventThrottle: 400,
    },
  };
}
