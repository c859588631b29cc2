import { createRandom, type Random } from './createRandom';
import { type Division, divisions, type Fighter, fighters } from './fighters';

export type WinMethod = 'KO_TKO' | 'SUBMISSION' | 'DECISION_UNANIMOUS' | 'DECISION_SPLIT';

export interface Bout {
  red: Fighter;
  blue: Fighter;
  division: Division;
  isTitleFight: boolean;
}

export interface FoughtBout extends Bout {
  winner: Fighter;
  loser: Fighter;
  method: WinMethod;
  round: number;
  /** Seconds elapsed in the final round. */
  time: number;
}

const methods: readonly WinMethod[] = [
  'KO_TKO',
  'KO_TKO',
  'SUBMISSION',
  'DECISION_UNANIMOUS',
  'DECISION_SPLIT',
];

const isFinish = (method: WinMethod) => method === 'KO_TKO' || method === 'SUBMISSION';

function matchUp(division: Division, isTitleFight: boolean, random: Random): Bout {
  const ranked = fighters.filter(fighter => fighter.division === division);
  const contenders = random.shuffle(ranked.slice(1));
  const [red = ranked[0], blue] = isTitleFight ? [ranked[0], contenders[0]] : contenders;
  if (!red || !blue) throw new Error(`Nobody fights at ${division.slug}`);
  return { red, blue, division, isTitleFight };
}

/** The bouts of one event, main event first; no fighter appears twice. */
export function makeFightCard(seed: string, size: number, mainDivision?: Division): Bout[] {
  const random = createRandom(`card ${seed}`);
  const shuffled = random.shuffle(divisions);
  const first = mainDivision ?? shuffled[0];
  const others = shuffled.filter(division => division !== first);
  return [first, ...others]
    .slice(0, size)
    .flatMap((division, place) =>
      division ? [matchUp(division, place === 0 && mainDivision !== undefined, random)] : [],
    );
}

/** Generates a bout's result. */
export function fight(bout: Bout, seed: string): FoughtBout {
  const random = createRandom(`fight ${seed} ${bout.red.slug} ${bout.blue.slug}`);
  const isUpset = random.below(10) < 4;
  const [winner, loser] = isUpset ? [bout.blue, bout.red] : [bout.red, bout.blue];
  const method = random.pick(methods);
  const rounds = bout.isTitleFight ? 5 : 3;
  return {
    ...bout,
    winner,
    loser,
    method,
    round: isFinish(method) ? random.between(1, rounds) : rounds,
    time: isFinish(method) ? random.between(22, 298) : 300,
  };
}

export const endedEarly = ({ method }: FoughtBout): boolean => isFinish(method);
