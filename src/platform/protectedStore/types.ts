import type { Subscription } from '#/lib/Subscription';
import type { TextStore } from '#/platform/keyValueStore/types';

/** A store for secrets. Browser tabs share one. */
export interface ProtectedStore extends TextStore {
  /**
   * Runs one task at a time, whichever tab it is from. Its reads see everything that other tabs wrote.
   * A task must not start and await another one.
   */
  runExclusively<Result>(task: () => Promise<Result>): Promise<Result>;
  /** Like `runExclusively`, but browser tabs run these tasks side by side. */
  runShared<Result>(task: () => Promise<Result>): Promise<Result>;
  /** Notifies of the keys that other tabs change. */
  onChangeElsewhere(listener: (key: string) => void): Subscription;
}
