import { useEffect, useRef } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

const easing = Easing.out(Easing.cubic);

/**
 * Animates an overlay in on mount and out before dismissal: `progress` runs from 0 to 1 and back.
 * The exit ends on a timer, because browsers don't animate hidden pages and the overlay must still
 * be dismissed.
 */
export function useOverlayTransition(enterDuration: number, exitDuration = enterDuration) {
  const progress = useSharedValue(0);
  const isLeaving = useRef(false);

  useEffect(() => {
    progress.set(withTiming(1, { duration: enterDuration, easing }));
  }, [enterDuration, progress]);

  /** Returns false if the overlay is already exiting: only the first call counts. */
  function leave(onExited: () => void): boolean {
    if (isLeaving.current) return false;
    isLeaving.current = true;
    progress.set(withTiming(0, { duration: exitDuration, easing }));
    setTimeout(onExited, exitDuration);
    return true;
  }

  return { progress, leave };
}
