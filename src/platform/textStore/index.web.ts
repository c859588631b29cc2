import { createMemoryTextStore } from './createMemoryTextStore';
import type { SynchronousTextStore } from './types';

/** Falls back to memory where the browser blocks `localStorage`. */
function setStore(): SynchronousTextStore {
  try {
    const { localStorage } = window;
    return {
      get: key => localStorage.getItem(key),
      set: (key, value) => localStorage.setItem(key, value),
      remove: key => localStorage.removeItem(key),
    };
  } catch {
    return createMemoryTextStore();
  }
}

export const textStore = setStore();
