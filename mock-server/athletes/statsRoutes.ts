import { Hono } from 'hono';
import type { Backend } from '../Backend';
import type { FoughtBout } from '../content/bouts';
import { getBoutTitle, getEventTitle } from '../content/boutVideos';
import type { Fighter } from '../content/fighters';
import { getCatalog } from '../content/getCatalog';
import { getNumberedEvent, getResults } from '../content/season';
import { isGuest } from '../content/shows';
import { fail } from '../http/fail';
import type { Caller, ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { type Phrase, translate } from '../labels/translate';
import { FIRST_NIGHT_ID, getFightId, toFeedId } from './LiveFights';
import { getGallery } from './presentAthlete';
import { FIGHT_SLOT, simulateFight } from './simulateFight';

interface StatEvent {
  eventId: number;
  title: Phrase;
  /** In running order: the main event is last. */
  bouts: FoughtBout[];
  /** Seconds since a bout's slot began. */
  getSecond(index: number): number;
  hasMainCard?: boolean;
}

const PAST_EVENTS = 8;
const BOUTS_PER_CARD = 3;
const CARDS = ['MAIN', 'PRELIMS1', 'PRELIMS2'];

const VENUES = [
  { name: 'Tidewater Hall', city: 'Bergen', country: 'Norway' },
  { name: 'Arena do Farol', city: 'Recife', country: 'Brazil' },
  { name: 'Northlight Dome', city: 'Sapporo', country: 'Japan' },
  { name: 'Marina Pavilion', city: '', country: 'Singapore' },
  { name: 'Salón Ceiba', city: 'Mérida', country: 'Mexico' },
  { name: 'Banyan Arena', city: 'Hilo', country: 'United States' },
  { name: 'Norfolk Hall', city: 'Napier', country: 'New Zealand' },
  { name: 'Seeb Arena', city: 'Muscat', country: 'Oman' },
  { name: 'Pavilhão da Ribeira', city: 'Porto', country: 'Portugal' },
] as const;

function presentFight(event: StatEvent, bout: FoughtBout, index: number, caller: Caller) {
  const { bouts, eventId, hasMainCard = true } = event;
  const fightId = getFightId(eventId, index);
  const state = simulateFight(bout, event.getSecond(index));
  const card = Math.floor((bouts.length - 1 - index) / BOUTS_PER_CARD) + (hasMainCard ? 0 : 1);
  const presentCorner = (fighter: Fighter) => ({
    fighterId: fighter.id,
    firstName: fighter.firstName,
    lastName: fighter.lastName,
    description: fighter.nickname,
    record: { wins: fighter.wins, losses: fighter.losses, draws: fighter.draws },
    images: isGuest(fighter) ? [] : getGallery(caller, fighter),
  });
  return {
    ...state,
    fightId,
    fightRef: { id: toFeedId(fightId) },
    title: translate(caller.language, bout.division.slug),
    card: CARDS[card],
    red: { ...presentCorner(bout.red), ...state.red },
    blue: { ...presentCorner(bout.blue), ...state.blue },
  };
}

/** Routes for the statistics of live, coming and past fights. */
export function createStatsRoutes(backend: Backend) {
  const { fights } = backend;

  function getVenue(eventId: number) {
    const stop = eventId === fights.liveEventId ? fights.getStop(eventId) : undefined;
    const venue = stop && VENUES.find(({ city }) => city === stop.city);
    return venue ?? VENUES[eventId % VENUES.length] ?? VENUES[0];
  }

  function open(context: ServiceContext) {
    const { caller, catalogue } = getCatalog(backend, context);
    const { brand, nextNumber } = catalogue;
    const getNight = (eventId: number): StatEvent => {
      const { city, country } = getVenue(eventId);
      return {
        eventId,
        title: { key: 'tourShow', values: { brand, city: city || country } },
        bouts: fights.getBouts(eventId),
        getSecond: index => fights.getSecond(eventId, index),
      };
    };
    const getNumbered = (number: number): StatEvent => ({
      eventId: number,
      title: getEventTitle(brand, number),
      // The two oldest events are incomplete: one has no fights, the other no main card.
      bouts:
        number === nextNumber - PAST_EVENTS ? [] : getResults(getNumberedEvent(number)).reverse(),
      hasMainCard: number !== nextNumber - PAST_EVENTS + 1,
      getSecond: () => (number < nextNumber ? FIGHT_SLOT : -1),
    });
    const upcoming = [
      getNumbered(nextNumber),
      getNight(fights.liveEventId),
      getNumbered(nextNumber + 1),
    ];
    const past = Array.from({ length: PAST_EVENTS }, (_, index) =>
      getNumbered(nextNumber - 1 - index),
    );
    return { caller, getNight, past, upcoming };
  }

  return new Hono<ServiceEnv>()
    .basePath('/v4/external-table/mma/stats')
    .get('/events', context => {
      const { caller, past, upcoming } = open(context);
      const present = ({ bouts, eventId, title }: StatEvent) => {
        const main = bouts.at(-1);
        return {
          eventId,
          title: translate(caller.language, title),
          description: main ? translate(caller.language, getBoutTitle(main)) : '',
          live: eventId === fights.liveEventId,
        };
      };
      return context.json({ upcomingEvents: upcoming.map(present), pastEvents: past.map(present) });
    })
    .get('/:id{[0-9]+}', context => {
      const { caller, getNight, past, upcoming } = open(context);
      const eventId = Number(context.req.param('id'));
      const event =
        eventId >= FIRST_NIGHT_ID
          ? getNight(eventId)
          : [...upcoming, ...past].find(known => known.eventId === eventId);
      if (!event) return fail(context, 404, 'contentNotAvailable');
      return context.json({
        eventId,
        venue: getVenue(eventId),
        fights: event.bouts.map((bout, index) => presentFight(event, bout, index, caller)),
      });
    });
}
