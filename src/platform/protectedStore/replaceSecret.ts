import type { TextStore } from '#/platform/keyValueStore/types';

/**
 * Rejects if the device is full. It still accepts removals, and the next launch must not find an
 * outdated secret, such as the token of a user who has signed out.
 */
export async function replaceSecret(store: TextStore, key: string, value: string): Promise<void> {
  try {
    await store.set(key, value);
  } catch (error) {
    if ((await store.get(key)) !== value) await store.remove(key);
    throw error;
  }
}
