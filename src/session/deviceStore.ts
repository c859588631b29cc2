import { DependencyManager } from '#/realm/DependencyManager';
import type { StorageProvider } from '#/realm/storage/StorageProvider';

/** The storage service, which keeps the tokens in the phone's protected storage. */
export function deviceStore(): StorageProvider {
  const services = DependencyManager.getInstance();
  if (!services) throw new Error('The device store is used before the services were set up');
  return services.storageService;
}

/** A record kept as JSON text; empty when nothing readable is stored. */
export async function readRecord<Value>(key: string): Promise<Record<string, Value>> {
  const text = await deviceStore().get(key);
  try {
    return Object(text && JSON.parse(text));
  } catch {
    // Nobody can sign in with a damaged record in the way; the next write replaces it.
    return {};
  }
}
