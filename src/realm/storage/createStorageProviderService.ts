import { StorageKeys } from '#/base/StorageKeys';
import { AsyncStorageProvider } from './AsyncStorageProvider';
import type { StorageProvider } from './StorageProvider';

/** A full device refuses every write; one that changes nothing must not keep the application out. */
async function keep(provider: StorageProvider, key: string, value: string): Promise<void> {
  if ((await provider.get(key)) !== value) await provider.set(key, value);
}

/** An update may have brought another realm or key than the device holds. */
export async function createStorageProviderService(
  realm: string,
  apiKey: string,
): Promise<StorageProvider> {
  const provider = new AsyncStorageProvider();
  await keep(provider, StorageKeys.REALM, realm);
  await keep(provider, StorageKeys.API_KEY, apiKey);
  return provider;
}
