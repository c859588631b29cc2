const INTERVAL = 5;

/** Polls on the real clock until the condition holds; rejects after the deadline. */
export async function waitUntil(condition: () => unknown, timeout = 25_000): Promise<void> {
  const deadline = performance.now() + timeout;
  while (!(await condition())) {
    if (performance.now() > deadline) throw new Error(`Timed out waiting for ${condition}`);
    await new Promise(resolve => setTimeout(resolve, INTERVAL));
  }
}
