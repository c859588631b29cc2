import { LoggerService } from '#/base/logging/LoggerService';

/** Runs `work` and logs any failure instead of rejecting, so that later steps still run. */
export async function attempt(name: string, work: () => unknown): Promise<void> {
  try {
    await work();
  } catch (payload) {
    LoggerService.logError({ message: `App:${name}`, payload });
  }
}

/** Fire-and-forget version of `attempt`. */
export function start(name: string, work: () => unknown): void {
  attempt(name, work);
}
