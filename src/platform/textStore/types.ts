/** A synchronous key-value store for strings. */
export interface SynchronousTextStore {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}
