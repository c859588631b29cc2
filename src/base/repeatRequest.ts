import { sleep } from '#/lib/sleep';
import { reachability } from '#/platform/reachability';
import { isRefused } from './logging/errors';

/** Before each repeat of a failed request, in milliseconds. */
const PAUSES = [500, 2000];
const MAX_RESPONSE_TIME = 5000;

/**
 * For requests that the splash waits for, and whose failure would affect the whole session. Repeats a
 * failed one, unless that can't help or would take long.
 */
export async function repeatRequest<Result>(
  send: () => Promise<Result>,
  repeats = 0,
): Promise<Result> {
  const startedAt = Date.now();
  try {
    return await send();
  } catch (error) {
    const pause = PAUSES[repeats];
    const hasTimedOut = Date.now() - startedAt > MAX_RESPONSE_TIME;
    if (pause === undefined || hasTimedOut || isRefused(error)) throw error;
    if ((await reachability.fetch()).isConnected === false) throw error;
    await sleep(pause);
    return repeatRequest(send, repeats + 1);
  }
}
