import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { getOffset, getScrolled } from '#/platform/sideScroll/getScrolled';
import { textDirection } from '#/platform/textDirection';
import type { PagedScrollProps } from './types';

/** A horizontal pager that moves one page per swipe. */
export function PagedScroll({
  pageWidth,
  pageCount,
  inset = 0,
  offset,
  onRest,
  contentContainerStyle,
  children,
  ...viewProps
}: PagedScrollProps) {
  const scroller = useRef<Animated.ScrollView>(null);
  const page = useRef(0);
  const { isRTL } = textDirection;
  // Runs on the UI thread, where `getScrolled` isn't available.
  const handleScroll = useAnimatedScrollHandler(
    ({ contentOffset, contentSize, layoutMeasurement }) => {
      const { x } = contentOffset;
      offset.set(isRTL ? contentSize.width - layoutMeasurement.width - x : x);
    },
  );

  // Keeps the current page in place when the page width changes.
  useEffect(() => {
    if (!page.current) return;
    const x = getOffset(page.current * pageWidth, pageCount * pageWidth, pageWidth);
    scroller.current?.scrollTo({ x, animated: false });
  }, [pageWidth, pageCount]);

  const rest = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const nearest = Math.round(getScrolled(nativeEvent) / pageWidth);
    page.current = Math.min(Math.max(nearest, 0), pageCount - 1);
    onRest(page.current);
  };

  return (
    <Animated.ScrollView
      {...viewProps}
      contentContainerStyle={[{ paddingHorizontal: inset }, contentContainerStyle]}
      decelerationRate="fast"
      directionalLockEnabled
      horizontal
      onMomentumScrollEnd={rest}
      onScroll={handleScroll}
      pagingEnabled={!inset}
      ref={scroller}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      snapToInterval={inset ? pageWidth : undefined}
    >
      {children}
    </Animated.ScrollView>
  );
}
