import { enumOfKeys, lookUp, type ValueOf } from '#/lib/tables';

export const FighterMediaTypes = {
  BLUE_CORNER: 'BLUE_CORNER',
  RED_CORNER: 'RED_CORNER',
  PROFILE_PHOTO: 'PROFILE_PHOTO',
} as const;
export type FighterMediaTypes = ValueOf<typeof FighterMediaTypes>;

/** The fields of the fighter comparison. */
export const FighterStatKey = {
  FIRST_NAME: 'firstName',
  LAST_NAME: 'lastName',
  RECORD: 'record',
  STREAK: 'streak',
  LAST_FIGHT_DATE: 'date',
  RESULT: 'result',
  OUTCOME: 'outcome',
  METHOD: 'method',
  LAST_OPPONENT: 'opponent',
  AGE: 'age',
  HEIGHT: 'height',
  HEIGHT_METRIC: 'heightMetric',
  WEIGHT: 'weight',
  WEIGHT_METRIC: 'weightMetric',
  REACH: 'reach',
  REACH_METRIC: 'reachMetric',
  WINS_BY_KO: 'winsByKo',
  SIG_STRIKES: 'sigStrikes',
  WINS_BY_SUB: 'winsBySub',
  TAKEDOWNS: 'takedowns',
} as const;
export type FighterStatKey = ValueOf<typeof FighterStatKey>;

export const FightCorner = {
  RED: 'red',
  BLUE: 'blue',
} as const;
export type FightCorner = ValueOf<typeof FightCorner>;

export const WinMethodLabel = {
  COULD_NOT_CONTINUE: 'couldNotContinue',
  DECISION: 'decision',
  DECISION_MAJORITY: 'decisionMajority',
  DECISION_SPLIT: 'decisionSplit',
  DECISION_UNANIMOUS: 'decisionUnanimous',
  DQ: 'disqualified',
  KO_TKO: 'koTko',
  OTHER: 'other',
  OVERTURNED: 'overturned',
  SUBMISSION: 'submission',
  TKO_STOPPAGE: 'tkoStoppage',
  UNKNOWN: 'unknown',
} as const;
export type WinMethod = keyof typeof WinMethodLabel;
export const WinMethod = enumOfKeys(WinMethodLabel);

export const FightOutcomeLabel = {
  WIN: 'win',
  LOSS: 'loss',
  DRAW: 'draw',
  NO_CONTEST: 'noContest',
} as const;
export type FightOutcome = keyof typeof FightOutcomeLabel;
export const FightOutcome = enumOfKeys(FightOutcomeLabel);

export const FightStatusLabel = {
  FIGHT_COMPLETE: 'fightComplete',
  FIGHT_OPEN: 'fightOpen',
  FIGHT_OVER: 'fightOver',
  KNOCKDOWN: 'fightKnockdown',
  PAUSE: 'fightPause',
  PAUSE_REASON_DOCTOR: 'fightPauseReasonDoctor',
  PAUSE_REASON_EYE_POKE: 'fightPauseReasonEyePoke',
  PAUSE_REASON_GENERIC: 'fightPauseReasonGeneric',
  PAUSE_REASON_LOW_BLOW: 'fightPauseReasonLowBlow',
  POSITION: 'fightPosition',
  RESULTS: 'fightResults',
  REVERSAL: 'fightReversal',
  ROUND_END: 'fightRoundEnd',
  ROUND_PAUSE: 'fightRoundPauseGeneric',
  ROUND_START: 'fightRoundStart',
  ROUND_UNPAUSE: 'fightRoundUnpause',
  STANDUP: 'fightStandup',
  STAREDOWN: 'fightStareDown',
  STOP: 'fightStop',
  STRIKE: 'fightStrike',
  SUBMISSION: 'fightSubmission',
  SUBMISSION_ATTEMPT: 'fightSubmissionAttempt',
  TAKEDOWN: 'fightTakedown',
  TAKEDOWN_ATTEMPT: 'fightTakedownAttempt',
  TALE_OF_THE_TAPE: 'fightTot',
  UNKNOWN: 'fightUnknown',
  UNOFFICIAL_WINNER_DECISION: 'fightUnofficialWinnerDecision',
  UNOFFICIAL_WINNER_KOTKO: 'fightUnofficialWinnerKOTKO',
  // The key is misspelt in the API's label table.
  UNOFFICIAL_WINNER_SUBMISSION: 'fightUnoficcialWinnerSubmission',
  WALKOUT: 'fightWalkout',
} as const;
export type FightStatus = keyof typeof FightStatusLabel;
export const FightStatus = enumOfKeys(FightStatusLabel);

export const mapWinMethods = (method?: string | null) => lookUp(WinMethodLabel, method);
export const mapFightOutcome = (outcome?: string | null) => lookUp(FightOutcomeLabel, outcome);
export const mapFightStatus = (status?: string | null) => lookUp(FightStatusLabel, status);

/** Joins the label keys (not the texts) of an outcome and a method. */
export function getFightResult(outcome?: string, method?: string): string {
  const outcomeKey = mapFightOutcome(outcome);
  return outcomeKey ? [outcomeKey, mapWinMethods(method)].filter(Boolean).join(' - ') : '-';
}
