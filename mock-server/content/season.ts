import { type Bout, type FoughtBout, fight, makeFightCard } from './bouts';
import { divisions } from './fighters';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const FORTNIGHT = 14 * DAY;
/** The Unix epoch was a Thursday; numbered events are every other Saturday at 20:00. */
const FIRST_EVENT_START = 2 * DAY + 20 * HOUR;
const FIRST_NUMBER = 1400;
const EVENT_DURATION = 5 * HOUR;

/** One of the season's numbered events. */
export interface NumberedEvent {
  number: number;
  startsAt: number;
  endsAt: number;
  bouts: Bout[];
}

/** The number of the first event that has not ended. */
export function getNextNumber(now: number): number {
  const evening = Math.ceil((now - FIRST_EVENT_START - EVENT_DURATION) / FORTNIGHT);
  return evening - FIRST_NUMBER;
}

export function getNumberedEvent(number: number): NumberedEvent {
  const startsAt = FIRST_EVENT_START + (number + FIRST_NUMBER) * FORTNIGHT;
  const division = divisions[((number % divisions.length) + divisions.length) % divisions.length];
  return {
    number,
    startsAt,
    endsAt: startsAt + EVENT_DURATION,
    bouts: makeFightCard(`event ${number}`, 6, division),
  };
}

export const getResults = ({ number, bouts }: NumberedEvent): FoughtBout[] =>
  bouts.map(bout => fight(bout, `event ${number}`));
