import { useEffect, useRef } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

const easing = Easing.out(Easing.cubic);

/**
 * Brings an overlay in when it is first drawn, and out of sight before it goes: `progress` runs from
 * 0 to 1 and back. A timer ends the way out, since a browser animates nothing in a hidden page and
 * the overlay must go all the same.
 */
export function useAppearance(comesIn: number, goesIn = comesIn) {
  const progress = useSharedValue(0);
  const isLeaving = useRef(false);

  useEffect(() => {
    progress.set(withTiming(1, { duration: comesIn, easing }));
  }, [comesIn, progress]);

  /** False when the overlay was leaving already: only the first reason counts. */
  function leave(then: () => void): boolean {
    if (isLeaving.current) return false;
    isLeaving.current = true;
    progress.set(withTiming(0, { duration: goesIn, easing }));
    setTimeout(then, goesIn);
    return true;
  }

  return { progress, leave };
}
