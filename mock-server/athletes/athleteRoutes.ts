import { Hono } from 'hono';
import type { Backend } from '../Backend';
import type { Catalogue } from '../content/Catalogue';
import { type Fighter, fighters } from '../content/fighters';
import { getCatalog } from '../content/getCatalog';
import { getNumberedEvent, getResults } from '../content/season';
import { fail } from '../http/fail';
import { takeQueriedPage } from '../http/paging';
import type { Caller, ServiceContext, ServiceEnv } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';

const EVENINGS = 14;
const CENTIMETRES = 2.54;
const POUNDS = 0.4536;

const getPortrait = (caller: Caller, { slug }: Fighter, corner = '') =>
  getSampleImageUrl(caller, 'portrait', `${slug}${corner}`);

const presentAthlete = (fighter: Fighter, caller: Caller) => ({
  fighterID: fighter.id,
  externalSource: { id: String(fighter.id) },
  firstName: fighter.firstName,
  lastName: fighter.lastName,
  nickname: fighter.nickname,
  category: fighter.division.code,
  rank: fighter.rank === 0 ? 'C' : fighter.rank,
  wins: fighter.wins,
  losses: fighter.losses,
  draws: fighter.draws,
  image: getPortrait(caller, fighter),
});

/** A fighter's bouts at the numbered events, latest first. */
function getFights(fighter: Fighter, { nextNumber }: Catalogue, caller: Caller) {
  return Array.from({ length: EVENINGS }, (_, index) => nextNumber - 1 - index).flatMap(number => {
    const event = getNumberedEvent(number);
    return getResults(event)
      .filter(({ blue, red }) => red === fighter || blue === fighter)
      .map(({ loser, method, round, winner }) => {
        const opponent = winner === fighter ? loser : winner;
        return {
          date: new Date(event.startsAt).toISOString().slice(0, 10),
          endRound: round,
          outcome: winner === fighter ? 'WIN' : 'LOSS',
          winMethod: method,
          opponent: {
            fighterID: opponent.id,
            firstName: opponent.firstName,
            lastName: opponent.lastName,
            image: getPortrait(caller, opponent),
          },
        };
      });
  });
}

function presentProfile(fighter: Fighter, caller: Caller, catalogue: Catalogue) {
  const { age, division, height, id, reach, wins } = fighter;
  const fights = getFights(fighter, catalogue, caller);
  const firstLoss = fights.findIndex(({ outcome }) => outcome !== 'WIN');
  const share = (offset: number, range: number) => offset + ((id * 7) % range);
  return {
    ...presentAthlete(fighter, caller),
    age,
    weight: division.pounds,
    weightMetric: Math.round(division.pounds * POUNDS),
    height: Math.round(height / CENTIMETRES),
    heightMetric: height,
    armReach: Math.round(reach / CENTIMETRES),
    armReachMetric: reach,
    ringfoldDebut: `${2026 - Math.max(1, age - 21)}-0${share(1, 9)}-1${share(0, 9)}`,
    fighterGallery: [
      { mediaType: 'PROFILE_PHOTO', imgUrl: getPortrait(caller, fighter) },
      { mediaType: 'RED_CORNER', imgUrl: getPortrait(caller, fighter, '_red') },
      { mediaType: 'BLUE_CORNER', imgUrl: getPortrait(caller, fighter, '_blue') },
    ],
    significantStrikes: {
      accuracy: share(38, 25),
      totalSigStrikesAttempted: share(600, 900),
      landedPerMin: share(30, 30) / 10,
      absorbedPerMin: share(20, 30) / 10,
    },
    grappling: {
      takedownAccuracy: share(25, 40),
      takedownAvg: share(2, 40) / 10,
      defence: share(48, 40),
      submissionAvg: share(1, 14) / 10,
    },
    records: {
      titlesDefenses: fighter.rank === 0 ? share(1, 4) : 0,
      winsByKo: Math.round(wins * 0.45),
      winsBySubmission: Math.round(wins * 0.25),
      winsStreak: firstLoss < 0 ? fights.length : firstLoss,
    },
    fights,
  };
}

/** Routes for athletes, their rankings and their records. */
export function createAthleteRoutes(backend: Backend) {
  const sendList = (context: ServiceContext, listed: Fighter[]) => {
    const { items, paging } = takeQueriedPage(context, listed, ({ id }) => String(id), {
      fallback: 20,
    });
    return context.json({
      fighters: items.map(fighter => presentAthlete(fighter, context.get('caller'))),
      pagingResponse: paging,
    });
  };
  const sendProfiles = (context: ServiceContext) => {
    const { caller, catalogue } = getCatalog(backend, context);
    const found = (context.req.queries('id') ?? []).flatMap(
      wanted => fighters.find(({ id }) => String(id) === wanted.replace(/^fm/, '')) ?? [],
    );
    return context.json(found.map(fighter => presentProfile(fighter, caller, catalogue)));
  };

  return new Hono<ServiceEnv>()
    .basePath('/v4/external-table/mma')
    .get('/rankings', context => {
      const wanted = context.req.query('ctt') ?? '';
      const isWoman = ({ division }: Fighter) => division.code.startsWith('WOMENS');
      const ranked = wanted.endsWith('POUND_FOR_POUND')
        ? fighters
            .filter(fighter => isWoman(fighter) === wanted.startsWith('WOMENS'))
            .filter(({ rank }) => rank < 2)
            .sort((left, right) => right.wins - left.wins)
        : fighters.filter(({ division }) => division.code === wanted);
      return sendList(context, ranked);
    })
    .get('/fighter', context => {
      const letter = context.req.query('lastNameStartLetter') ?? '';
      const byName = fighters
        .filter(({ lastName }) => lastName.startsWith(letter))
        .sort((left, right) => left.lastName.localeCompare(right.lastName));
      return sendList(context, byName);
    })
    .get('/fighter/profiles', sendProfiles)
    .get('/fighter/profiles/external', sendProfiles)
    .get('/fighter/profiles/:id', context => {
      const { caller, catalogue } = getCatalog(backend, context);
      const fighter = fighters.find(({ id }) => String(id) === context.req.param('id'));
      return fighter
        ? context.json(presentProfile(fighter, caller, catalogue))
        : fail(context, 404, 'contentNotAvailable');
    });
}
