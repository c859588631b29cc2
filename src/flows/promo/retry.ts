import { call, delay } from 'redux-saga/effects';

const REFUSALS = [401, 404];

function isAccepted(result: unknown, checksResult: boolean): boolean {
  if (!result) return false;
  return !checksResult || !REFUSALS.includes((result as { status?: number }).status ?? 0);
}

/** Performs a call until its result is accepted; a limit of 0 tries for ever. */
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
      // A call that failed is tried again like one that was refused.
    }
    yield delay(pause);
    if (attempt === limit) throw new Error(`Retry failed after ${limit} attempts`);
  }
}
