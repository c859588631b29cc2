import { useState } from 'react';
import { mergeDeep } from '#/lib/mergeDeep';

/** Holds a screen's values; each merge makes a new record and so a new drawing. */
export function useMergeState<State extends object>(
  initial: State,
): { state: State; merge: (partial: Partial<State>) => void } {
  const [state, setState] = useState<State>(() => ({ ...initial }));
  return { state, merge: partial => setState(current => mergeDeep(current, partial)) };
}
