import type { SynchronousTextStore } from './types';

/** Keeps texts for as long as the process or the page lasts. */
export function createTextMemory(): SynchronousTextStore {
  const texts = new Map<string, string>();
  return {
    get: key => texts.get(key) ?? null,
    set: (key, value) => {
      texts.set(key, value);
    },
    remove: key => {
      texts.delete(key);
    },
  };
}
