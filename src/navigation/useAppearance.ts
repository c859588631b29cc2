import { useEffect, useRef } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

const easing = Easing.out(Easing.cubic);

/**
 * Brings an overlay in when it is first drawn, and out of sight before it goes: `progress` runs from
 * 0 to 1 and back. A timer ends the way out, since a browser animates nothing in a hidden page and
 * the overlay must go all the same.
 */
export function useAppearance(duration: number) {
  const progress = useSharedValue(0);
  const isLeaving = useRef(false);

  useEffect(() => {
    progress.set(withTiming(1, { duration, easing }));
  }, [duration, progress]);

  /** Only the first call counts. */
  function leave(then: () => void): void {
    if (isLeaving.current) return;
    isLeaving.current = true;
    progress.set(withTiming(0, { duration, easing }));
    setTimeout(then, duration);
  }

  return { progress, leave };
}
