/**
 * Persistent string key-value storage. A missing key reads as null. A write that fails, because the
 * device is full for example, rejects and still applies until the app ends.
 */
export interface TextStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
