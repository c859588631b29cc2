import type { SynchronousTextStore } from './types';

const texts = new Map<string, string>();

/** A phone keeps nothing at once, so these texts last as long as the process. */
export const textStore: SynchronousTextStore = {
  get: key => texts.get(key) ?? null,
  set: (key, value) => {
    texts.set(key, value);
  },
  remove: key => {
    texts.delete(key);
  },
};
