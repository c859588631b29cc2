/** Stores strings only; callers serialize objects as JSON. */
export interface StorageProvider {
  /** Null when the key is missing. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
