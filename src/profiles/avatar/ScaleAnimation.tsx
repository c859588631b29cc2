import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Easing, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { type ShowAndHideOptions, useShowAndHide } from '#/components/animations/useShowAndHide';

/** Scale factors for the hidden and visible states. */
type Factors = readonly [start: number, end: number];

interface ScaleAnimationProps extends ShowAndHideOptions {
  scaleX?: Factors;
  scaleY?: Factors;
  /** Used for any axis without its own factors. */
  scale?: Factors;
  /** The transform origin, as fractions of width and height; defaults to the centre. */
  anchorPoint?: readonly [x: number, y: number];
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const MIDDLE = 0.5;

/** Scales its content in and out around an anchor point. */
export function ScaleAnimation({
  scaleX,
  scaleY,
  scale,
  anchorPoint = [MIDDLE, MIDDLE],
  width = 0,
  height = 0,
  duration = 300,
  easing = Easing.inOut(Easing.exp),
  nullWhenHidden = true,
  style,
  children,
  ...props
}: ScaleAnimationProps) {
  if (!scaleX && !scaleY && !scale) {
    throw new Error('X or Y should be set for ScaleAnimation');
  }
  const { progress, shouldRender } = useShowAndHide({ ...props, nullWhenHidden, duration, easing });
  const xFactors = scaleX ?? scale;
  const yFactors = scaleY ?? scale;
  const shiftX = (anchorPoint[0] - MIDDLE) * width;
  const shiftY = (anchorPoint[1] - MIDDLE) * height;
  const grow = useAnimatedStyle(() => {
    const factorOf = (factors: Factors | undefined) =>
      factors ? interpolate(progress.get(), [0, 1], [factors[0], factors[1] || 1]) : 1;
    return {
      transform: [
        { translateX: shiftX },
        { translateY: shiftY },
        { scaleX: factorOf(xFactors) },
        { scaleY: factorOf(yFactors) },
        { translateX: -shiftX },
        { translateY: -shiftY },
      ],
    };
  });
  if (!shouldRender) return null;
  return <Animated.View style={[grow, style]}>{children}</Animated.View>;
}
