import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { isAndroid } from '#/base/deviceType';
import { type ShowAndHideOptions, useShowAndHide } from './useShowAndHide';

interface SizeAnimationProps extends ShowAndHideOptions {
  /** The full width of the content. */
  x?: number;
  /** The full height of the content. */
  y?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Android leaves a hairline gap between adjacent views while they resize. */
const OVERLAP = isAndroid ? -1 : 0;

/** Expands and collapses its content along one axis. */
export function SizeAnimation({
  x,
  y,
  duration = 300,
  easing = Easing.inOut(Easing.exp),
  style,
  children,
  ...props
}: SizeAnimationProps) {
  if (x === undefined && y === undefined) {
    throw new Error('X or Y should be set for SizeAnimation');
  }
  const size = x || (y ?? 0);
  const isHorizontal = y === undefined;
  const { progress, isOnScreen, shouldRender } = useShowAndHide({ ...props, duration, easing });
  const sizeStyle = useAnimatedStyle(() =>
    isHorizontal
      ? { width: progress.get() * size, marginLeft: OVERLAP }
      : { height: progress.get() * size, marginTop: OVERLAP },
  );
  if (!shouldRender) return null;
  return (
    <Animated.View
      style={[{ overflow: 'hidden' }, sizeStyle, style, !isOnScreen && { display: 'none' }]}
    >
      {children}
    </Animated.View>
  );
}
