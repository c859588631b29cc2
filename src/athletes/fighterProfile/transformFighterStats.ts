import { getLabel, hasLabel } from '#/labels/getLabel';
import { formatRecord } from '../format';
import { getFighterImage } from '../gallery';
import { formatMeasures } from '../measures';
import type { FighterProfile, Figure, PastFight } from '../types';
import { FighterMediaTypes, getFightResult, mapFightOutcome, mapWinMethods } from '../vocabulary';

const MIN_STREAK = 3;
const STREAK_LABEL = 'fightWinStreak';

function formatStreak(count: Figure = 0): string | undefined {
  if (!(Number(count) >= MIN_STREAK)) return undefined;
  const text = hasLabel(STREAK_LABEL) ? getLabel(STREAK_LABEL, { count }) : 'Fight Win Streak';
  // Not every translation has a place for the number.
  return text.includes(String(count)) ? text : `${count}-${text}`;
}

function getLastFight({ date, outcome, winMethod, opponent }: PastFight = {}) {
  return {
    date,
    result: getFightResult(outcome, winMethod),
    outcome: mapFightOutcome(outcome),
    method: mapWinMethods(winMethod),
    opponent: opponent && [opponent.firstName?.[0], opponent.lastName].filter(Boolean).join(' '),
  };
}

/** The view model of one side of the fighter comparison. */
export function transformFighterStats(profile: FighterProfile) {
  const { fighterGallery, records } = profile;
  const { armReach, armReachMetric, ...measures } = formatMeasures(profile);
  return {
    externalSource: profile.externalSource,
    fighterId: profile.fighterID,
    headerData: {
      redCornerPhoto: getFighterImage(fighterGallery, FighterMediaTypes.RED_CORNER),
      blueCornerPhoto: getFighterImage(fighterGallery, FighterMediaTypes.BLUE_CORNER),
      profilePhoto: getFighterImage(fighterGallery, FighterMediaTypes.PROFILE_PHOTO),
      firstName: profile.firstName,
      lastName: profile.lastName,
      record: formatRecord(profile),
      streak: formatStreak(records?.winsStreak),
    },
    lastFight: getLastFight(profile.fights?.[0]),
    data: { age: profile.age, ...measures, reach: armReach, reachMetric: armReachMetric },
    stats: {
      winsByKo: records?.winsByKo,
      sigStrikes: profile.significantStrikes?.landedPerMin,
      winsBySub: records?.winsBySubmission,
      takedowns: profile.grappling?.takedownAvg,
    },
  };
}

export type FighterViewModel = ReturnType<typeof transformFighterStats>;
