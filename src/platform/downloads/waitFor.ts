import type { Emitter } from '#/lib/Emitter';

/** Resolves after the delay, or earlier when the signal aborts or the emitter emits. */
export function waitFor(delay: number, signal?: AbortSignal, emitter?: Emitter): Promise<void> {
  return new Promise(resolve => {
    const finish = () => {
      clearTimeout(timer);
      subscription?.remove();
      signal?.removeEventListener('abort', finish);
      resolve();
    };
    const timer = setTimeout(finish, signal?.aborted ? 0 : delay);
    const subscription = emitter?.on(finish);
    signal?.addEventListener('abort', finish);
  });
}
