/** Phones start reporting at once: the SDK is in the bundle, and only it sees a native crash. */
export async function waitToLoad(): Promise<void> {}

/** The SDK's own handlers are installed at launch. */
export function watchUncaughtErrors(_listener: (error: unknown) => void): () => void {
  return () => {};
}
