import type { TextStore } from '#/platform/keyValueStore/types';
import type { SynchronousTextStore } from './types';

/** Wraps a synchronous store in the async interface. */
export function toTextStore(store: SynchronousTextStore): TextStore {
  return {
    get: async key => store.get(key),
    set: async (key, value) => store.set(key, value),
    remove: async key => store.remove(key),
  };
}
