import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { getOffset, getScrolled } from '#/platform/sideScroll/getScrolled';
import { textDirection } from '#/platform/textDirection';
import type { PagedScrollProps } from './types';

/** Pages side by side, one to a swipe. */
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
  // This runs beside the script, where `getScrolled` isn't.
  const follow = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    const { x } = contentOffset;
    offset.set(isRTL ? contentSize.width - layoutMeasurement.width - x : x);
  });

  // A page that changes its width stays in place.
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
      onScroll={follow}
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
