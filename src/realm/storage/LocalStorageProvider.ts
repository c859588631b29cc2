import { textStore } from '#/platform/textStore';
import type { StorageProvider } from './StorageProvider';

/** Stores strings in web storage, with a key prefix per provider. */
export class LocalStorageProvider implements StorageProvider {
  private readonly keyPrefix: string;

  constructor(prefix: string) {
    this.keyPrefix = `${prefix}_`;
  }

  async get(key: string): Promise<string | null> {
    return textStore.get(this.getKey(key));
  }

  async set(key: string, value: string): Promise<void> {
    textStore.set(this.getKey(key), value);
  }

  async remove(key: string): Promise<void> {
    textStore.remove(this.getKey(key));
  }

  getKey(key: string): string {
    return this.keyPrefix + key;
  }
}
