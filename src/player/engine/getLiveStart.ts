import { LIVE_EDGE_MS } from '../config/vocabulary';

/** Some callers pass milliseconds, which exceed any timestamp in seconds. */
const MAX_UNIX_SECONDS = 1e11;

/** A live stream's start as Unix time in seconds; undefined means the live edge. */
export function getLiveStart(startAt: number | undefined, now = Date.now()): number | undefined {
  if (startAt === undefined) return undefined;
  const moment = startAt > MAX_UNIX_SECONDS ? startAt / 1000 : startAt;
  // On a phone whose clock is slow, a past moment seems to lie ahead. Streams ignore one that does.
  return Math.abs(now - moment * 1000) < LIVE_EDGE_MS ? undefined : moment;
}

/** Where a live stream continues later, given the playhead's date and its distance to the edge. */
export function getLiveReturn(date: number | undefined, behind: number): number | undefined {
  return behind < LIVE_EDGE_MS / 1000 ? undefined : date;
}
