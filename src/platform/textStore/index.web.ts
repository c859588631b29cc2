import { createTextMemory } from './createTextMemory';
import type { SynchronousTextStore } from './types';

/** Some windows let a page keep nothing; there its texts last as long as it is open. */
function setStore(): SynchronousTextStore {
  try {
    const { localStorage } = window;
    return {
      get: key => localStorage.getItem(key),
      set: (key, value) => localStorage.setItem(key, value),
      remove: key => localStorage.removeItem(key),
    };
  } catch {
    return createTextMemory();
  }
}

export const textStore = setStore();
