import type { Catalogue } from '../content/Catalogue';
import { type Fighter, getExternalId } from '../content/fighters';
import { getNumberedEvent, getResults } from '../content/season';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { getMissingFields, getUnusualFights } from './roster';

const EVENINGS = 14;
const CENTIMETRES = 2.54;
const POUNDS = 0.4536;

function withoutMissing<Fields extends object>(fighter: Fighter, fields: Fields) {
  const missing = getMissingFields(fighter);
  return Object.fromEntries(
    Object.entries(fields).filter(([name]) => !missing.includes(name)),
  ) as Partial<Fields>;
}

export const getGallery = (caller: Caller, fighter: Fighter) => [
  { mediaType: 'PROFILE_PHOTO', imgUrl: getPortrait(caller, fighter) },
  { mediaType: 'RED_CORNER', imgUrl: getSampleImageUrl(caller, 'cutout', `${fighter.slug}_red`) },
  { mediaType: 'BLUE_CORNER', imgUrl: getSampleImageUrl(caller, 'cutout', `${fighter.slug}_blue`) },
];

const getPortrait = (caller: Caller, { slug }: Fighter) =>
  getSampleImageUrl(caller, 'portrait', slug);

export const presentAthlete = (fighter: Fighter, caller: Caller) =>
  withoutMissing(fighter, {
    fighterID: fighter.id,
    externalSource: { id: getExternalId(fighter) },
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

export function presentProfile(fighter: Fighter, caller: Caller, catalogue: Catalogue) {
  const { age, division, height, id, reach, wins } = fighter;
  const fights = [...getFights(fighter, catalogue, caller), ...getUnusualFights(fighter)];
  const firstLoss = fights.findIndex(({ outcome }) => outcome !== 'WIN');
  const share = (offset: number, range: number) => offset + ((id * 7) % range);
  return withoutMissing(fighter, {
    ...presentAthlete(fighter, caller),
    age,
    weight: division.pounds,
    weightMetric: Math.round(division.pounds * POUNDS),
    height: Math.round(height / CENTIMETRES),
    heightMetric: height,
    armReach: Math.round(reach / CENTIMETRES),
    armReachMetric: reach,
    ringfoldDebut: `${2026 - Math.max(1, age - 21)}-0${share(1, 9)}-1${share(0, 9)}`,
    fighterGallery: getGallery(caller, fighter),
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
  });
}
