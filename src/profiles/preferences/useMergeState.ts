import { useState } from 'react';
import { mergeDeep } from '#/lib/mergeDeep';

/** State with a deep-merging setter; each merge creates a new object and triggers a re-render. */
export function useMergeState<State extends object>(
  initial: State,
): { state: State; merge: (partial: Partial<State>) => void } {
  const [state, setState] = useState<State>(() => ({ ...initial }));
  return { state, merge: partial => setState(current => mergeDeep(current, partial)) };
}
