import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { createSerialQueue } from '#/lib/createSerialQueue';
import { keyValueStore } from '#/platform/keyValueStore';
import { createProtectedStore } from './createProtectedStore';
import type { ProtectedStore } from './types';

const installationKey = 'installation';

async function readInstallation(): Promise<string> {
  const known = await keyValueStore.get(installationKey);
  if (known) return known;
  const made = randomUUID();
  // On a full device, the secrets last as long as this id: until the app ends.
  await keyValueStore.set(installationKey, made).catch(() => {});
  return made;
}

let installation: Promise<string> | undefined;

function getInstallation(): Promise<string> {
  installation ??= readInstallation().catch(error => {
    installation = undefined;
    throw error;
  });
  return installation;
}

const read = (key: string) => SecureStore.getItemAsync(key);

/**
 * Some Android phones lose the key that encrypted a secret, and then reject every read. Every request
 * reads the tokens, so that would lock the user out for good. An iPhone only rejects while it is
 * locked.
 */
const readOrLose = (key: string) =>
  read(key)
    .catch(() => read(key))
    .catch(() => null);

const store = createProtectedStore(
  {
    get: Platform.OS === 'android' ? readOrLose : read,
    set: (key, value) =>
      SecureStore.setItemAsync(key, value, {
        keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
      }),
    remove: key => SecureStore.deleteItemAsync(key),
  },
  getInstallation,
);

const runInTurn = createSerialQueue();

/** Secrets, stored in the native keychain. */
export const protectedStore: ProtectedStore = {
  ...store,
  runExclusively: runInTurn,
  runShared: runInTurn,
  onChangeElsewhere: () => ({ remove() {} }),
};
