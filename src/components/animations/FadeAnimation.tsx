import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { type ShowAndHideOptions, useShowAndHide } from './useShowAndHide';

interface FadeAnimationProps extends ShowAndHideOptions {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Fades its children in and out, and unmounts them once hidden. */
export function FadeAnimation({
  duration = 200,
  easing = Easing.linear,
  nullWhenHidden = true,
  style,
  children,
  ...props
}: FadeAnimationProps) {
  const { progress, shouldRender } = useShowAndHide({ ...props, nullWhenHidden, duration, easing });
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }));
  if (!shouldRender) return null;
  return <Animated.View style={[style, fade]}>{children}</Animated.View>;
}
