import { DependencyManager } from '#/realm/DependencyManager';
import type { StorageProvider } from '#/realm/storage/StorageProvider';

/** The storage service, which keeps the tokens in the phone's protected storage. */
export function deviceStore(): StorageProvider {
  const services = DependencyManager.getInstance();
  if (!services) throw new Error('The device store is used before the services were set up');
  return services.storageService;
}

/** A record kept as JSON text; empty when nothing is stored. */
export async function readRecord<Value>(key: string): Promise<Record<string, Value>> {
  const text = await deviceStore().get(key);
  return text ? JSON.parse(text) : {};
}
