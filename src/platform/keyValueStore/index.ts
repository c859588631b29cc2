import AsyncStorage from '@react-native-async-storage/async-storage';
import type { TextStore } from './types';

/** Every request reads the store. A value that a full device refuses lasts until the app ends. */
const known = new Map<string, Promise<string | null>>();

function write(key: string, value: string | null, writing: Promise<void>): Promise<void> {
  known.set(key, Promise.resolve(value));
  return writing.catch(() => {});
}

/** Unencrypted storage: never store secrets here. */
export const keyValueStore: TextStore = {
  get(key) {
    const reading = known.get(key) ?? AsyncStorage.getItem(key);
    known.set(key, reading);
    reading.catch(() => known.get(key) === reading && known.delete(key));
    return reading;
  },
  set: (key, value) => write(key, value, AsyncStorage.setItem(key, value)),
  remove: key => write(key, null, AsyncStorage.removeItem(key)),
};
