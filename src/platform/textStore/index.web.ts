import { createMemoryTextStore } from './createMemoryTextStore';
import type { SynchronousTextStore } from './types';

/** Stays in memory where the browser blocks `localStorage`. */
function openStore(): SynchronousTextStore {
  const unsaved = createMemoryTextStore();
  try {
    const { localStorage } = window;
    return {
      get: key => unsaved.get(key) ?? localStorage.getItem(key),
      set(key, value) {
        unsaved.set(key, value);
        localStorage.setItem(key, value);
        unsaved.remove(key);
      },
      remove(key) {
        unsaved.remove(key);
        localStorage.removeItem(key);
      },
    };
  } catch {
    return unsaved;
  }
}

export const textStore = openStore();
