import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { PropertyAnimation, ViewAnimation } from '../types';

export interface TransitionViewHandle {
  /**
   * Continues from the current position if it interrupts an animation; only the last one calls
   * `onEnd`.
   */
  play(animation: ViewAnimation, onEnd?: () => void): void;
}

export interface TransitionViewProps {
  ref: Ref<TransitionViewHandle>;
  /** The first animation to play: native paints before JS can set the start position. */
  start?: ViewAnimation;
  style: StyleProp<ViewStyle>;
  pointerEvents?: 'box-none';
  children: ReactNode;
}

const easing = Easing.bezier(0.4, 0, 0.2, 1);

/** A view animated by the navigation host. */
export function TransitionView({ ref, start, style, ...props }: TransitionViewProps) {
  const translateY = useSharedValue(start?.translationY?.from ?? 0);
  const opacity = useSharedValue(start?.alpha?.from ?? 1);
  const isMoving = useRef(false);

  useImperativeHandle(ref, () => {
    const animate = (value: SharedValue<number>, track: PropertyAnimation, end: () => void) => {
      if (!isMoving.current) value.set(track.from);
      value.set(
        withTiming(track.to, { duration: track.duration, easing }, finished => {
          'worklet';
          if (finished) scheduleOnRN(end);
        }),
      );
    };
    return {
      play({ translationY, alpha }, onEnd) {
        const tracks = [
          { value: translateY, track: translationY },
          { value: opacity, track: alpha },
        ].flatMap(({ value, track }) => (track ? [{ value, track }] : []));
        let running = tracks.length;
        const end = () => {
          running -= 1;
          if (running > 0) return;
          isMoving.current = false;
          onEnd?.();
        };
        for (const { value, track } of tracks) animate(value, track, end);
        isMoving.current = running > 0;
        if (!tracks.length) end();
      },
    };
  });

  const animatedStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: translateY.get() }],
  }));
  return <Animated.View style={[style, animatedStyle]} {...props} />;
}
