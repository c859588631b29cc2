// A profile's past fights use other method and status codes than the live statistics.

import { enumOfKeys } from '#/lib/tables';

export const WinMethodLabel = {
  COULD_NOT_CONTINUE: 'couldNotContinue',
  DECISION_MAJORITY: 'decisionMajority',
  DECISION_SPLIT: 'decisionSplit',
  DECISION_UNANIMOUS: 'decisionUnanimous',
  KO: 'ko',
  KO_TKO: 'koTko',
  OVERTURNED: 'overturned',
  SUBMISSION: 'submission',
  TKO_DOCTOR_STOPPAGE: 'tkoDoctorStoppage',
  TKO_STOPPAGE: 'tkoStoppage',
} as const;
export type WinMethod = keyof typeof WinMethodLabel;
export const WinMethod = enumOfKeys(WinMethodLabel);

export const FightStatusLabel = {
  FIGHT_COMPLETE: 'fightComplete',
  FIGHT_OVER: 'fightOver',
  RESULTS: 'fightResults',
  ROUND_END: 'fightRoundEnd',
  ROUND_PAUSE_GENERIC: 'fightRoundPauseGeneric',
  ROUND_START: 'fightRoundStart',
  STAREDOWN: 'fightStareDown',
  TOT: 'fightTot',
  WALKOUT: 'fightWalkout',
} as const;
export type FightStatus = keyof typeof FightStatusLabel;
export const FightStatus = enumOfKeys(FightStatusLabel);
