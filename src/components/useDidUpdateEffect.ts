import { type DependencyList, type EffectCallback, useEffect, useRef } from 'react';

/** Like `useEffect`, but skips the first render. */
export function useDidUpdateEffect(action: EffectCallback, watched: DependencyList): void {
  const isShown = useRef(false);
  useEffect(() => {
    if (isShown.current) return action();
    isShown.current = true;
    return undefined;
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller supplies the dependencies.
  }, watched);
}
