/** However busy the device is, the task waits no longer, in milliseconds. */
const TIMEOUT = 1000;

/** Runs the task as soon as there is nothing else to do; some browsers can't tell, there it waits its turn. */
export function whenIdle(task: () => void): void {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(task, { timeout: TIMEOUT });
  else setTimeout(task, 0);
}
