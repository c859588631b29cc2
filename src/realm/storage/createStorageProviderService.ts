import { StorageKeys } from '#/app/StorageKeys';
import { AsyncStorageProvider } from './AsyncStorageProvider';
import type { StorageProvider } from './StorageProvider';

/** The realm and the key are written at every start, since an update may have brought others. */
export async function createStorageProviderService(
  realm: string,
  apiKey: string,
): Promise<StorageProvider> {
  const provider = new AsyncStorageProvider();
  await provider.set(StorageKeys.REALM, realm);
  await provider.set(StorageKeys.API_KEY, apiKey);
  return provider;
}
