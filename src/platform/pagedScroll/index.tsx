import { useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { textDirection } from '#/platform/textDirection';
import type { PagedScrollProps } from './types';

type Place = Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;

/** Phones count from the left end, where the last page stands when the reading goes the other way. */
function getDistance({ contentOffset, contentSize, layoutMeasurement }: Place, isRTL: boolean) {
  'worklet';
  const { x } = contentOffset;
  return isRTL ? contentSize.width - layoutMeasurement.width - x : x;
}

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
  const follow = useAnimatedScrollHandler(event => {
    offset.set(getDistance(event, isRTL));
  });

  // A page that changes its width stays in place.
  useEffect(() => {
    const left = isRTL ? pageCount - 1 - page.current : page.current;
    if (page.current > 0) scroller.current?.scrollTo({ x: left * pageWidth, animated: false });
  }, [pageWidth, pageCount]);

  const rest = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const nearest = Math.round(getDistance(nativeEvent, isRTL) / pageWidth);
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
