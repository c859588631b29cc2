import { DependencyManager } from '#/realm/DependencyManager';
import type { StorageProvider } from '#/realm/storage/StorageProvider';

/** The storage service, which keeps the tokens in secure storage. */
export function deviceStore(): StorageProvider {
  const services = DependencyManager.getInstance();
  if (!services) throw new Error('The device store is used before the services were set up');
  return services.storageService;
}

/** Reads an object stored as JSON; empty when missing or unparsable. */
export async function readRecord<Value>(key: string): Promise<Record<string, Value>> {
  const text = await deviceStore().get(key);
  try {
    return Object(text && JSON.parse(text));
  } catch {
    // A corrupt value must not block sign-in; the next write replaces it.
    return {};
  }
}
