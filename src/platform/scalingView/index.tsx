import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import type { ScalingViewProps } from './types';

/** Animates its scale linearly on the UI thread; instant with reduced motion. */
export function ScalingView({ scale, duration, style, ...viewProps }: ScalingViewProps) {
  const current = useSharedValue(1);
  useEffect(() => {
    current.set(withTiming(scale, { duration, easing: Easing.linear }));
  }, [current, scale, duration]);
  const size = useAnimatedStyle(() => ({ transform: [{ scale: current.get() }] }));
  return <Animated.View {...viewProps} style={[style, size]} />;
}
