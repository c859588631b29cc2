import { useEffect, useState } from 'react';
import {
  type EasingFunction,
  type EasingFunctionFactory,
  runOnJS,
  type SharedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

export interface ShowAndHideInputs {
  /** Shown when absent. */
  visible?: boolean;
  /** In milliseconds, before it starts to come or to go. */
  delay?: number;
  /** Takes what is hidden out of the screen; else it stays there, out of sight and reach. */
  nullWhenHidden?: boolean;
  /** Stands in its first state at once. */
  skipInitialAnimation?: boolean;
  duration?: number;
  easing?: EasingFunction | EasingFunctionFactory;
}

interface ShowAndHide {
  /** 0 while hidden, 1 while shown. */
  progress: SharedValue<number>;
  /** False once it is hidden and stands still. */
  isInSight: boolean;
  isDrawn: boolean;
}

/** Moves between shown and hidden, off the script thread; at once where the system wants less motion. */
export function useShowAndHide({
  visible = true,
  delay = 0,
  nullWhenHidden = false,
  skipInitialAnimation = false,
  duration,
  easing,
}: ShowAndHideInputs): ShowAndHide {
  const progress = useSharedValue(visible && skipInitialAnimation ? 1 : 0);
  const [isInSight, setInSight] = useState(visible);
  if (visible && !isInSight) setInSight(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: how it moves counts when it starts to.
  useEffect(() => {
    const rest = () => setInSight(visible);
    const target = visible ? 1 : 0;
    if (progress.get() === target) {
      // Setting it also calls off a movement that still waits for its start.
      progress.set(target);
      return rest();
    }
    const move = withTiming(target, { duration, easing }, isOver => {
      'worklet';
      if (isOver) runOnJS(rest)();
    });
    progress.set(delay ? withDelay(delay, move) : move);
  }, [visible, progress]);

  return { progress, isInSight, isDrawn: isInSight || !nullWhenHidden };
}
