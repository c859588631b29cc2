import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { keyValueStore } from '#/platform/keyValueStore';
import { protectedStore } from '#/platform/protectedStore';
import type { StorageProvider } from './StorageProvider';

/** Credentials. They are kept in secure storage, under the same keys. */
const CREDENTIAL_KEYS = new Set<string>([
  StorageKeys.AUTH_TOKEN,
  StorageKeys.REFRESH_TOKEN,
  'ADOBE_DCR_CLIENT_SECRET',
  'ADOBE_DCR_ACCESS_TOKEN',
]);

/** A full device refuses writes. Until the app ends, the stores have the value all the same. */
const settle = (writing: Promise<void>): Promise<void> =>
  writing.catch(error => {
    const data = { message: String(error) };
    LoggerService.addBreadcrumb({
      category: 'storage',
      level: 'warning',
      message: 'Not saved',
      data,
    });
  });

async function moveToProtectedStore(key: string, value: string): Promise<void> {
  await protectedStore.set(key, value);
  await keyValueStore.remove(key);
}

/** Migrates a credential that an earlier build left in plain storage, on its first read. */
async function migrateFromPlainStore(key: string): Promise<string | null> {
  const value = await keyValueStore.get(key);
  if (value !== null) await settle(moveToProtectedStore(key, value));
  return value;
}

/** Persistent device storage. */
export class AsyncStorageProvider implements StorageProvider {
  async get(key: string): Promise<string | null> {
    if (!CREDENTIAL_KEYS.has(key)) return keyValueStore.get(key);
    return (await protectedStore.get(key)) ?? migrateFromPlainStore(key);
  }

  async set(key: string, value: string): Promise<void> {
    if (!CREDENTIAL_KEYS.has(key)) return settle(keyValueStore.set(key, value));
    await settle(protectedStore.set(key, value));
    await settle(keyValueStore.remove(key));
  }

  async remove(key: string): Promise<void> {
    if (CREDENTIAL_KEYS.has(key)) await settle(protectedStore.remove(key));
    await settle(keyValueStore.remove(key));
  }
}
