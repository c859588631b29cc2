import type { SynchronousTextStore } from './types';

/** An in-memory string store. */
export function createMemoryTextStore(): SynchronousTextStore {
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
