import { Easing, type SharedValue, withTiming } from 'react-native-reanimated';

/** Moves a value evenly to its target, off the script thread; at once for who wants less motion. */
export function startAnimation(value: SharedValue<number>, target: number, duration: number): void {
  value.set(withTiming(target, { duration, easing: Easing.linear }));
}
