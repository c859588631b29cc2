import { Easing, type SharedValue, withTiming } from 'react-native-reanimated';

/** Animates a value linearly on the UI thread; jumps to the target when reduced motion is on. */
export function startAnimation(value: SharedValue<number>, target: number, duration: number): void {
  value.set(withTiming(target, { duration, easing: Easing.linear }));
}
