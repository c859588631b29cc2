import type { TextStore } from '#/platform/keyValueStore/types';
import type { SynchronousTextStore } from './types';

/** The same store for whoever is ready to wait for it. */
export function toTextStore(store: SynchronousTextStore): TextStore {
  return {
    get: async key => store.get(key),
    set: async (key, value) => store.set(key, value),
    remove: async key => store.remove(key),
  };
}
