import { StorageKeys } from '#/base/StorageKeys';
import { AsyncStorageProvider } from './AsyncStorageProvider';
import type { StorageProvider } from './StorageProvider';

/** Skips no-op writes, which are slower than reads. */
async function keep(provider: StorageProvider, key: string, value: string): Promise<void> {
  if ((await provider.get(key)) !== value) await provider.set(key, value);
}

/** An app update may have changed the realm or API key since they were stored. */
export async function createStorageProviderService(
  realm: string,
  apiKey: string,
): Promise<StorageProvider> {
  const provider = new AsyncStorageProvider();
  await Promise.all([
    keep(provider, StorageKeys.REALM, realm),
    keep(provider, StorageKeys.API_KEY, apiKey),
  ]);
  return provider;
}
