import { union } from '#/lib/arrays';
import { formatMeasures, getHeightInFeetAndInchesPairForTTS, pluralize } from '../measures';
import type { Athlete, FighterProfile, SelectedAthlete } from '../types';
import type { AthleteState } from './types';

type AthleteList = Pick<AthleteState, 'ids' | 'data'>;

function normalizeData(
  { ids, data }: AthleteList,
  athletes: Athlete[] | undefined,
  isNextPage: boolean,
): AthleteList {
  if (!athletes) return { ids, data };
  const known = athletes.filter(({ fighterID }) => fighterID !== undefined);
  const pageIds = known.map(({ fighterID }) => fighterID);
  const pageData = Object.fromEntries(known.map(athlete => [athlete.fighterID, athlete]));
  return {
    ids: union(isNextPage ? ids : [], pageIds),
    data: isNextPage ? { ...data, ...pageData } : pageData,
  };
}

function normalizeSingleData(profile: FighterProfile): SelectedAthlete {
  const { feet = 0, inches = 0 } =
    getHeightInFeetAndInchesPairForTTS(Number(profile.height) || undefined) ?? {};
  return {
    ...profile,
    ...formatMeasures(profile),
    ttsHeightMeasurement: {
      imperial: {
        feet: pluralize(feet, 'foot', 'feet'),
        feetValue: feet,
        inch: pluralize(inches, 'inch', 'inches'),
        inchValue: inches,
      },
    },
  };
}

export const AthleteTransformers = { normalizeData, normalizeSingleData };
