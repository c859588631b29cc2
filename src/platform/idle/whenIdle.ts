/** Maximum wait in milliseconds, however busy the device is. */
const TIMEOUT = 1000;

/**
 * Runs the task when idle; falls back to `setTimeout` in browsers without `requestIdleCallback`.
 */
export function whenIdle(task: () => void): void {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(task, { timeout: TIMEOUT });
  else setTimeout(task, 0);
}
