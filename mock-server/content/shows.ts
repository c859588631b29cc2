import { type Bout, makeFightCard } from './bouts';
import { createFighter, type Fighter } from './fighters';
import { getNextNumber, getNumberedEvent } from './season';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export type Access = 'OPEN' | 'SIGNED_IN' | 'MEMBERS' | 'ELSEWHERE';

/** A scheduled live broadcast. */
export interface Show {
  id: number;
  kind: 'NUMBERED' | 'TOUR' | 'WEIGH_IN' | 'OPEN_WORKOUT' | 'PRESS_CONFERENCE';
  startsAt: number;
  endsAt: number;
  access: Access;
  bouts: Bout[];
  /** Numbered events only. */
  number?: number;
  /** Tour stops only. */
  city?: string;
}

/** The tour has eight stops a day, so one is always live. */
const TOUR_LENGTH = 3 * HOUR;
const cities = ['Recife', 'Mérida', 'Hilo', 'Napier', 'Sapporo', 'Muscat', 'Bergen', 'Porto'];

/** Weigh-ins, open workouts and press conferences run continuously between the fights. */
const SIDE_SHOW_STEP = 10 * MINUTE;
const SIDE_SHOW_LENGTH = 20 * MINUTE;
const sideShows = ['WEIGH_IN', 'OPEN_WORKOUT', 'PRESS_CONFERENCE'] as const;

// Each kind has its own id range, so a show can be rebuilt from its id.
const NUMBERED_IDS = 1000;
const TOUR_IDS = 2_000_000;
const SIDE_SHOW_IDS = 10_000_000;

function makeNumberedShow(number: number): Show {
  const { bouts, endsAt, startsAt } = getNumberedEvent(number);
  const access = number % 3 === 0 ? 'MEMBERS' : 'SIGNED_IN';
  return { id: NUMBERED_IDS + number, kind: 'NUMBERED', startsAt, endsAt, access, bouts, number };
}

/** The guest has no photo, and the athlete routes don't know them. */
const GUEST_ID = 2999;
export const isGuest = ({ id }: Fighter): boolean => id === GUEST_ID;

/** One bout in each division. */
export const TOUR_CARD_SIZE = 9;

/** A guest fights in the opening bout of every tour stop. */
function makeTourCard(slot: number): Bout[] {
  const card = makeFightCard(`tour ${slot}`, TOUR_CARD_SIZE);
  return card.map((bout, index) => {
    if (index < card.length - 1) return bout;
    const guest = createFighter('Alex Rennard "Latecomer"', bout.division, 0, bout.blue.rank);
    return { ...bout, blue: { ...guest, id: GUEST_ID } };
  });
}

function makeTourShow(slot: number): Show {
  const startsAt = slot * TOUR_LENGTH;
  const place = slot % cities.length;
  return {
    id: TOUR_IDS + slot,
    kind: 'TOUR',
    startsAt,
    endsAt: startsAt + TOUR_LENGTH,
    // One stop is geoblocked because a regional broadcaster holds the rights.
    access: cities[place] === 'Muscat' ? 'ELSEWHERE' : 'OPEN',
    bouts: makeTourCard(slot),
    city: cities[place],
  };
}

/** The stop that is live by the schedule. */
export const getTourStop = (now: number): Show => makeTourShow(Math.floor(now / TOUR_LENGTH));

function makeSideShow(slot: number): Show {
  const startsAt = slot * SIDE_SHOW_STEP;
  return {
    id: SIDE_SHOW_IDS + slot,
    kind: sideShows[slot % sideShows.length] ?? 'WEIGH_IN',
    startsAt,
    endsAt: startsAt + SIDE_SHOW_LENGTH,
    access: slot % 5 === 4 ? 'MEMBERS' : 'OPEN',
    bouts: makeFightCard(`side show ${slot}`, 1),
  };
}

const range = (start: number, end: number) =>
  Array.from({ length: Math.max(0, end - start) }, (_, index) => start + index);

/** Live and upcoming shows: everything in the coming hours, then the season's numbered events. */
export function getShows(now: number): Show[] {
  const firstStop = Math.floor(now / TOUR_LENGTH);
  const firstSideShow = Math.floor((now - SIDE_SHOW_LENGTH) / SIDE_SHOW_STEP) + 1;
  const nextNumber = getNextNumber(now);
  return [
    ...range(firstStop, firstStop + DAY / TOUR_LENGTH + 4).map(makeTourShow),
    ...range(firstSideShow, firstSideShow + 5).map(makeSideShow),
    ...range(nextNumber, nextNumber + 5).map(makeNumberedShow),
  ].sort((left, right) => left.startsAt - right.startsAt || left.id - right.id);
}

/** The rest of the season, which only the list of upcoming events announces. */
export const getLaterShows = (now: number): Show[] =>
  range(getNextNumber(now) + 5, getNextNumber(now) + 15).map(makeNumberedShow);

/** Unlisted and live at any time. It has no plugins, so its fight card gets the side panel. */
export const ENDLESS_SHOW_ID = 900;

function makeEndlessShow(now: number): Show {
  // An hour back, so that the stream's window stays whole when the hour changes.
  const startsAt = now - (now % HOUR) - HOUR;
  const times = { startsAt, endsAt: startsAt + TOUR_LENGTH };
  return { ...makeNumberedShow(1), ...times, id: ENDLESS_SHOW_ID, access: 'OPEN' };
}

export function findShow(id: number, now: number): Show | undefined {
  if (id === ENDLESS_SHOW_ID) return makeEndlessShow(now);
  if (!Number.isInteger(id) || id <= NUMBERED_IDS) return undefined;
  if (id > SIDE_SHOW_IDS) return makeSideShow(id - SIDE_SHOW_IDS);
  return id > TOUR_IDS ? makeTourShow(id - TOUR_IDS) : makeNumberedShow(id - NUMBERED_IDS);
}
