import { sleep } from '#/lib/sleep';
import { whenIdle } from '#/platform/idle/whenIdle';

/** A fixed delay, not an app event: a start-up that hangs must be reported too. */
const FIRST_SCREEN_HEAD_START = 3000;

/** Keeps the SDK's download from competing with the first screen. */
export async function waitToLoad(): Promise<void> {
  await sleep(FIRST_SCREEN_HEAD_START);
  await new Promise<void>(resolve => whenIdle(resolve));
}

/** Replaces the SDK's global handlers until it has loaded. Returns a function that stops it. */
export function watchUncaughtErrors(listener: (error: unknown) => void): () => void {
  const watch = new AbortController();
  const options = { signal: watch.signal };
  addEventListener('error', event => listener(event.error ?? event.message), options);
  addEventListener('unhandledrejection', event => listener(event.reason), options);
  return () => watch.abort();
}
