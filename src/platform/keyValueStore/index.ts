import AsyncStorage from '@react-native-async-storage/async-storage';
import type { TextStore } from './types';

/** Cache: every request reads the store. It also holds what a full device has refused. */
const known = new Map<string, Promise<string | null>>();

/** Unencrypted storage: never store secrets here. */
export const keyValueStore: TextStore = {
  get(key) {
    const reading = known.get(key) ?? AsyncStorage.getItem(key);
    known.set(key, reading);
    reading.catch(() => known.get(key) === reading && known.delete(key));
    return reading;
  },
  set(key, value) {
    known.set(key, Promise.resolve(value));
    return AsyncStorage.setItem(key, value);
  },
  remove(key) {
    known.set(key, Promise.resolve(null));
    return AsyncStorage.removeItem(key);
  },
};
