import { randomUUID } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createSerialQueue } from '#/lib/createSerialQueue';
import { keyValueStore } from '#/platform/keyValueStore';
import { createProtectedStore } from './createProtectedStore';
import type { ProtectedStore } from './types';

const installationKey = 'installation';

async function readInstallation(): Promise<string> {
  const known = await keyValueStore.get(installationKey);
  if (known) return known;
  const made = randomUUID();
  await keyValueStore.set(installationKey, made);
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

const store = createProtectedStore(
  {
    get: key => SecureStore.getItemAsync(key),
    set: (key, value) =>
      SecureStore.setItemAsync(key, value, {
        keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
      }),
    remove: key => SecureStore.deleteItemAsync(key),
  },
  getInstallation,
);

/** Secrets, stored in the native keychain. */
export const protectedStore: ProtectedStore = {
  ...store,
  runExclusively: createSerialQueue(),
  onChangeElsewhere: () => ({ remove() {} }),
};
