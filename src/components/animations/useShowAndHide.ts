import { useEffect, useState } from 'react';
import {
  type EasingFunction,
  type EasingFunctionFactory,
  type SharedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export interface ShowAndHideOptions {
  /** Defaults to true. */
  visible?: boolean;
  /** Milliseconds before the animation starts. */
  delay?: number;
  /** Unmounts hidden content; otherwise it stays mounted, invisible and inaccessible. */
  nullWhenHidden?: boolean;
  /** Renders the initial state without animating. */
  skipInitialAnimation?: boolean;
  duration?: number;
  easing?: EasingFunction | EasingFunctionFactory;
}

interface ShowAndHide {
  /** 0 while hidden, 1 while shown. */
  progress: SharedValue<number>;
  /** False once the hide animation has finished. */
  isOnScreen: boolean;
  shouldRender: boolean;
}

/** Animates between shown and hidden on the UI thread; instant when reduced motion is on. */
export function useShowAndHide({
  visible = true,
  delay = 0,
  nullWhenHidden = false,
  skipInitialAnimation = false,
  duration,
  easing,
}: ShowAndHideOptions): ShowAndHide {
  const progress = useSharedValue(visible && skipInitialAnimation ? 1 : 0);
  const [isOnScreen, setOnScreen] = useState(visible);
  if (visible && !isOnScreen) setOnScreen(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: timing options are read only when an animation starts.
  useEffect(() => {
    const rest = () => setOnScreen(visible);
    const target = visible ? 1 : 0;
    if (progress.get() === target) {
      // Setting the value also cancels a delayed animation that hasn't started.
      progress.set(target);
      return rest();
    }
    const move = withTiming(target, { duration, easing }, isOver => {
      'worklet';
      if (isOver) scheduleOnRN(rest);
    });
    progress.set(delay ? withDelay(delay, move) : move);
  }, [visible, progress]);

  return { progress, isOnScreen, shouldRender: isOnScreen || !nullWhenHidden };
}
