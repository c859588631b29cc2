import { call, delay } from 'redux-saga/effects';

const REFUSALS = [401, 404];

function isAccepted(result: unknown, checksResult: boolean): boolean {
  if (!result) return false;
  return !checksResult || !REFUSALS.includes((result as { status?: number }).status ?? 0);
}

/** Retries a call until its result is accepted; a limit of 0 retries forever. */
export function* retry<Result>(
  perform: () => Promise<Result>,
  pause = 3000,
  limit = 0,
  checksResult = true,
) {
  for (let attempt = 1; ; attempt += 1) {
    try {
      const result: Result = yield call(perform);
      if (isAccepted(result, checksResult)) return result;
    } catch {
      // A thrown error is retried like an unaccepted result.
    }
    yield delay(pause);
    if (attempt === limit) throw new Error(`Retry failed after ${limit} attempts`);
  }
}
