import { createMemoryTextStore } from './createMemoryTextStore';
import type { SynchronousTextStore } from './types';

/** Values that the browser blocks or has no space for. They last as long as the page. */
const unsaved = createMemoryTextStore();

export const textStore: SynchronousTextStore = {
  get(key) {
    try {
      return unsaved.get(key) ?? localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key, value) {
    try {
      localStorage.setItem(key, value);
      unsaved.remove(key);
    } catch {
      unsaved.set(key, value);
    }
  },
  remove(key) {
    unsaved.remove(key);
    try {
      localStorage.removeItem(key);
    } catch {
      // Blocked storage holds nothing.
    }
  },
};
