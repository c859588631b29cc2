import { useCallback, useLayoutEffect, useRef } from 'react';

/** A function that keeps its identity and calls the latest callback. Not for use during render. */
export function useStableCallback<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
): (...args: Args) => void {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args) => latest.current?.(...args), []);
}
