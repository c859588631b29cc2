import { type DependencyList, type EffectCallback, useEffect, useRef } from 'react';

/** Runs when a watched value changes, but not when the component first shows. */
export function useDidUpdateEffect(action: EffectCallback, watched: DependencyList): void {
  const isShown = useRef(false);
  useEffect(() => {
    if (isShown.current) return action();
    isShown.current = true;
    return undefined;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says what is watched.
  }, watched);
}
