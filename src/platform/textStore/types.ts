/** Texts by key, read and written at once. */
export interface SynchronousTextStore {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
}
