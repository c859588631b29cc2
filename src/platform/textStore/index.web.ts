import type { SynchronousTextStore } from './types';

export const textStore: SynchronousTextStore = {
  get: key => localStorage.getItem(key),
  set: (key, value) => localStorage.setItem(key, value),
  remove: key => localStorage.removeItem(key),
};
