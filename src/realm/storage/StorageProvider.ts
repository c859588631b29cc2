/** Strings in, strings out; whoever keeps a record stores its JSON text. */
export interface StorageProvider {
  /** Null when the key holds nothing. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
