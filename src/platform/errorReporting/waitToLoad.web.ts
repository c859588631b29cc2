/** The SDK's download would compete with the first screen. */
export { afterFirstScreen as waitToLoad } from '#/platform/idle/firstScreen';

/** Replaces the SDK's global handlers until it has loaded. Returns a function that stops it. */
export function watchUncaughtErrors(listener: (error: unknown) => void): () => void {
  const watch = new AbortController();
  const options = { signal: watch.signal };
  addEventListener('error', event => listener(event.error ?? event.message), options);
  addEventListener('unhandledrejection', event => listener(event.reason), options);
  return () => watch.abort();
}
