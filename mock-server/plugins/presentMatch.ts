import type { Bout } from '../content/bouts';
import { createRandom } from '../content/createRandom';
import { type Fighter, fighters, getFighterName } from '../content/fighters';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { languages } from '../labels/languages';
import { type PhraseKey, translate } from '../labels/translate';

/** The two sides of a bout, whose statistics the plugin shows. */
export type Match = Pick<Bout, 'red' | 'blue'>;

/** The figures change this often. */
export const MATCH_STEP = 10_000;
const STEPS_PER_BOUT = 90;

export const getMatchId = ({ red, blue }: Match) => `${red.slug}-${blue.slug}`;

export function findMatch(id: string): Match | undefined {
  const [red, blue] = id.split('-').map(slug => fighters.find(fighter => fighter.slug === slug));
  return red && blue && { red, blue };
}

/** One record serves all viewers, so it holds every language. */
const translateAll = (key: PhraseKey) =>
  Object.fromEntries(languages.map(language => [language, translate(language, key)]));

/** A match at a moment. It starts over every quarter of an hour. */
export function presentMatch(match: Match, caller: Caller, now: number) {
  const random = createRandom(`match ${getMatchId(match)}`);
  const revision = Math.floor(now / MATCH_STEP);
  const step = revision % STEPS_PER_BOUT;
  const leader = random.below(2);
  const order = <Item>(ahead: Item, behind: Item) => (leader ? [behind, ahead] : [ahead, behind]);
  const figure = (key: PhraseKey, ahead: number, behind: number, pace = 0) => {
    const counts = [
      ahead + Math.floor(step * pace),
      behind + Math.floor(step * pace * 0.8),
    ] as const;
    const [left, right] = order(...counts);
    return { label: translateAll(key), left, right };
  };
  const event = (time: string, key: PhraseKey, isLeader: boolean) => ({
    time,
    side: isLeader ? leader : 1 - leader,
    text: translateAll(key),
  });
  const present = (fighter: Fighter) => ({
    name: getFighterName(fighter),
    imageUrl: getSampleImageUrl(caller, 'portrait', fighter.slug),
  });
  return {
    revision,
    sides: [present(match.red), present(match.blue)],
    score: order(20, 18),
    figures: [
      figure('matchStrikes', random.between(55, 70), random.between(40, 55), 1.5),
      figure('matchSignificantStrikes', random.between(32, 40), random.between(20, 32), 0.6),
      figure('matchTakedowns', 1, 2),
      figure('matchKnockdowns', 1, 0),
    ],
    events: [
      event('8:42', 'matchKnockdown', true),
      event('6:15', 'matchTakedown', false),
      event('3:58', 'matchTakedown', true),
      event('1:20', 'matchTakedown', false),
    ],
  };
}
