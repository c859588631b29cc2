import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { type ShowAndHideOptions, useShowAndHide } from '#/components/animations/useShowAndHide';

interface TranslationAnimationProps extends ShowAndHideOptions {
  /** The offset while hidden, in points. */
  x?: number;
  y?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Slides its content into place and out again. */
export function TranslationAnimation({
  x,
  y,
  duration = 200,
  easing = Easing.linear,
  nullWhenHidden = true,
  style,
  children,
  ...props
}: TranslationAnimationProps) {
  if (x === undefined && y === undefined) {
    throw new Error('X or Y should be set for TranslateAnimation');
  }
  const { progress, shouldRender } = useShowAndHide({ ...props, nullWhenHidden, duration, easing });
  const distance = x || y || 0;
  const isHorizontal = Boolean(x) && !y;
  const slide = useAnimatedStyle(() => {
    const offset = (1 - progress.get()) * distance;
    return { transform: [isHorizontal ? { translateX: offset } : { translateY: offset }] };
  });
  if (!shouldRender) return null;
  return <Animated.View style={[style, slide]}>{children}</Animated.View>;
}
