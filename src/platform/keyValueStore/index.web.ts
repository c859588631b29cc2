import type { TextStore } from './types';

type TextStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

function openMemory(): TextStorage {
  const texts = new Map<string, string>();
  return {
    getItem: key => texts.get(key) ?? null,
    setItem: (key, value) => {
      texts.set(key, value);
    },
    removeItem: key => {
      texts.delete(key);
    },
  };
}

/** Some windows let a page keep nothing; there its texts last as long as it is open. */
function openStorage(): TextStorage {
  try {
    localStorage.getItem('');
    return localStorage;
  } catch {
    return openMemory();
  }
}

const storage = openStorage();

/** Plain storage: nothing secret belongs here. */
export const keyValueStore: TextStore = {
  get: async key => storage.getItem(key),
  set: async (key, value) => storage.setItem(key, value),
  remove: async key => storage.removeItem(key),
};
