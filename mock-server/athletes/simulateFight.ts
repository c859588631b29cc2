import type { FoughtBout } from '../content/bouts';
import { createRandom } from '../content/createRandom';
import type { Fighter } from '../content/fighters';

/** Real seconds for each live fight, from the walkout to the result. */
export const FIGHT_SLOT = 220;
/** The round clock runs five times as fast as real time. */
const SPEED = 5;
const ROUND = 300;
const BREAK = 6;
const STAREDOWN = 4;
const WAIT_FOR_RESULT = 6;

const toClock = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

const getFightTime = ({ round, time }: FoughtBout) => (round - 1) * ROUND + time;

/** A corner's totals after `seconds` of fighting. They only ever grow. */
function getStats(bout: FoughtBout, fighter: Fighter, seconds: number) {
  const random = createRandom(`stats ${bout.red.slug} ${bout.blue.slug} ${fighter.slug}`);
  const isWinner = fighter === bout.winner;
  const roll = (percent: number) => Number(random.below(100) < percent * (isWinner ? 1.15 : 1));
  const stats = {
    knockdowns: 0,
    reversals: 0,
    significantStrikes: 0,
    submissionAttempts: 0,
    takedowns: 0,
    totalStrikes: 0,
  };
  let control = 0;
  for (let at = SPEED; at <= seconds; at += SPEED) {
    const significant = roll(36);
    const takedown = roll(1.5);
    stats.significantStrikes += significant;
    stats.totalStrikes += significant + roll(25);
    stats.takedowns += takedown;
    stats.submissionAttempts += roll(0.6);
    stats.reversals += roll(0.4);
    control += takedown * 25 + roll(10) * 3;
  }
  if (isWinner && seconds === getFightTime(bout)) {
    if (bout.method === 'KO_TKO') stats.knockdowns += 1;
    if (bout.method === 'SUBMISSION') stats.submissionAttempts += 1;
  }
  return { ...stats, controlTime: toClock(control) };
}

function getProgress(bout: FoughtBout, second: number) {
  const end = { round: bout.round, clock: bout.time };
  if (second >= FIGHT_SLOT) return { ...end, status: 'FIGHT_COMPLETE' };
  // The walkout fills the time that the fight doesn't need.
  const length = Math.ceil(getFightTime(bout) / SPEED) + (bout.round - 1) * BREAK;
  const sinceBell = second - (FIGHT_SLOT - WAIT_FOR_RESULT - length);
  if (sinceBell >= length) return { ...end, status: 'RESULTS' };
  if (sinceBell < 0)
    return { round: 0, clock: 0, status: sinceBell < -STAREDOWN ? 'WALKOUT' : 'STAREDOWN' };
  const period = ROUND / SPEED + BREAK;
  const clock = Math.min(ROUND, (sinceBell % period) * SPEED);
  const status = (clock === ROUND && 'ROUND_END') || (clock < 30 ? 'ROUND_START' : 'STRIKE');
  return { round: Math.floor(sinceBell / period) + 1, clock, status };
}

/** The changing fields of a fight, `second` seconds into its slot. Negative before it begins. */
export function simulateFight(bout: FoughtBout, second: number) {
  if (second < 0) return { live: false, hasFinalStats: false, red: {}, blue: {} };
  const { round, clock, status } = getProgress(bout, second);
  const isOver = second >= FIGHT_SLOT;
  const getCorner = (fighter: Fighter) => ({
    winner: isOver && fighter === bout.winner,
    stats: getStats(bout, fighter, Math.max(0, round - 1) * ROUND + clock),
  });
  return {
    live: !isOver,
    hasFinalStats: isOver,
    status,
    currentRound: round,
    currentRoundTime: toClock(clock),
    ...(isOver && {
      result: { method: bout.method, endTime: toClock(bout.time), endRound: bout.round },
    }),
    red: getCorner(bout.red),
    blue: getCorner(bout.blue),
  };
}
