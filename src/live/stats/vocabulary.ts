import { enumOfKeys } from '#/lib/tables';

/** In tab order. */
export const LiveStatEventCardLabelMap = {
  MAIN: 'mainCard',
  PRELIMS1: 'prelim',
  PRELIMS2: 'earlyPrelim',
  PRELIMS3: 'earlyPrelim',
  UNKNOWN: 'unknown',
} as const;
export type LiveStatEventCard = keyof typeof LiveStatEventCardLabelMap;
export const LiveStatEventCard = enumOfKeys(LiveStatEventCardLabelMap);

export type ILiveStatEventStatus = 'CANCELED' | 'FINAL' | 'LIVE' | 'OVER' | 'UPCOMING';

/** In row order. Each value is a field of a corner's `stats` and also a label key. */
export const LiveStatAthleteStats = {
  KNOCKDOWNS: 'knockdowns',
  TOTALSTRIKES: 'totalStrikes',
  SIGNIFICANTSTRIKES: 'significantStrikes',
  TAKEDOWNS: 'takedowns',
  SUBMISSIONATTEMPTS: 'submissionAttempts',
  REVERSALS: 'reversals',
  CONTROLTIME: 'controlTime',
} as const;
export type LiveStatAthleteStats = (typeof LiveStatAthleteStats)[keyof typeof LiveStatAthleteStats];
