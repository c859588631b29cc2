import { LIVE_EDGE_MS } from '../config/vocabulary';

/** Some callers pass milliseconds, which exceed any timestamp in seconds. */
const MAX_UNIX_SECONDS = 1e11;

/** A live stream's start as Unix time in seconds; undefined means the live edge. */
export function getLiveStart(startAt: number | undefined, now = Date.now()): number | undefined {
  if (startAt === undefined) return undefined;
  const moment = startAt > MAX_UNIX_SECONDS ? startAt / 1000 : startAt;
  return now - moment * 1000 < LIVE_EDGE_MS ? undefined : moment;
}
