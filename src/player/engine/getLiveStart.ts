import { LIVE_EDGE_MS } from '../config/vocabulary';

/** Some openers give milliseconds, which are larger than any date in seconds. */
const MOST_SECONDS = 1e11;

/** The moment at which a live stream is to begin, in seconds since 1970; its edge when absent. */
export function getLiveStart(startAt: number | undefined, now = Date.now()): number | undefined {
  if (startAt === undefined) return undefined;
  const moment = startAt > MOST_SECONDS ? startAt / 1000 : startAt;
  return now - moment * 1000 < LIVE_EDGE_MS ? undefined : moment;
}
