import { useLayoutEffect, useState } from 'react';

const DELAY = 250;
/** Between two loaders, a screen may render once without any. */
const GAP = 50;

const fadeIn = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: `${DELAY}ms`,
  animationDuration: '200ms',
  animationFillMode: 'both',
} as object;

/** When the last visible loader was removed. */
let removedAt = Number.NEGATIVE_INFINITY;

/**
 * Keeps a loader invisible at first: most waits end before the user notices. One that takes over
 * from a visible loader continues it without a gap.
 */
export function useDelayedFadeIn(isImmediate = false): object | undefined {
  const [isReplacement, setReplacement] = useState(false);
  useLayoutEffect(() => {
    const addedAt = Date.now();
    const isVisibleAtOnce = isImmediate || addedAt - removedAt < GAP;
    setReplacement(isVisibleAtOnce);
    return () => {
      if (isVisibleAtOnce || Date.now() - addedAt > DELAY) removedAt = Date.now();
    };
  }, [isImmediate]);
  return isImmediate || isReplacement ? undefined : fadeIn;
}
