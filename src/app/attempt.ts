import { LoggerService } from '#/base/logging/LoggerService';

/** Settles when the work has ended, well or not: a failure is logged and stops nothing that follows. */
export async function attempt(name: string, work: () => unknown): Promise<void> {
  try {
    await work();
  } catch (payload) {
    LoggerService.logError({ message: `App:${name}`, payload });
  }
}

/** The same for what nobody waits for. */
export function start(name: string, work: () => unknown): void {
  attempt(name, work);
}
