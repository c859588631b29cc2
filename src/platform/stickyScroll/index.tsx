import { type RefObject, useEffect, useMemo } from 'react';
import type { ScrollViewInstance, ViewStyle } from 'react-native';
import Animated, {
  useAnimatedRef,
  useAnimatedStyle,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';
import type { ScrollFollowerProps, ScrollLink, StickyLeftProps, StickyProps } from './types';

/** Clips a view's content without keeping sticky children from sticking. */
export const clipStyle: ViewStyle = { overflow: 'hidden' };

/** `initialOffset` applies until the first scroll event, which an initial position doesn't cause. */
export function useScrollLink(
  scrollView: RefObject<ScrollViewInstance | null>,
  initialOffset: number,
): ScrollLink {
  const animatedRef = useAnimatedRef<ScrollViewInstance>();
  // Runs before the effect of `useScrollOffset`, which warns about an empty ref.
  useEffect(() => {
    if (scrollView.current) animatedRef(scrollView.current);
  }, [animatedRef, scrollView]);
  const offset = useScrollOffset(animatedRef, useSharedValue(initialOffset));
  return useMemo(() => ({ scrollView, offset }), [scrollView, offset]);
}

/** Sticks to the top of the linked scroll view while its parent is in view. */
export function StickyTop({ link: { offset }, inset, position, travel, ...view }: StickyProps) {
  const shift = useAnimatedStyle(() => {
    const passed = (offset?.value ?? 0) + inset - position;
    return { transform: [{ translateY: Math.min(Math.max(passed, 0), travel) }] };
  });
  return <Animated.View style={[view.style, shift]}>{view.children}</Animated.View>;
}

/** Sticks to the left of the linked scroll view while its parent is in view. */
export function StickyLeft({ link, isIdle, inset, position, travel, ...view }: StickyLeftProps) {
  // A worklet runs on every change of the shared values that it captures.
  const offset = isIdle ? undefined : link.offset;
  const shift = useAnimatedStyle(() => {
    const passed = offset ? offset.value + inset - position : 0;
    return { transform: [{ translateX: Math.min(Math.max(passed, 0), travel) }] };
  });
  return <Animated.View style={[view.style, shift]}>{view.children}</Animated.View>;
}

/** Moves sideways in step with a scroll view that it isn't inside. */
export function ScrollFollower({ link: { offset }, style, children }: ScrollFollowerProps) {
  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: -(offset?.value ?? 0) }] }));
  return <Animated.View style={[style, shift]}>{children}</Animated.View>;
}
