import { getFighterName } from '../content/fighters';
import { contenders } from '../engagement/widgetTemplates';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { languages } from '../labels/languages';
import { type PhraseKey, translate } from '../labels/translate';

export const MATCH_ID = 'm1';
/** The figures change this often. */
export const MATCH_STEP = 10_000;
const STEPS_PER_BOUT = 90;

/** One record serves all viewers, so it holds every language. */
const translateAll = (key: PhraseKey) =>
  Object.fromEntries(languages.map(language => [language, translate(language, key)]));

/** The sample match at a moment. It starts over every quarter of an hour. */
export function presentMatch(caller: Caller, now: number) {
  const revision = Math.floor(now / MATCH_STEP);
  const step = revision % STEPS_PER_BOUT;
  const figure = (key: PhraseKey, left: number, right: number, pace = 0) => ({
    label: translateAll(key),
    left: left + Math.floor(step * pace),
    right: right + Math.floor(step * pace * 0.8),
  });
  return {
    revision,
    sides: contenders.map(fighter => ({
      name: getFighterName(fighter),
      imageUrl: getSampleImageUrl(caller, 'portrait', fighter.slug),
    })),
    score: [20, 18],
    figures: [
      figure('matchStrikes', 64, 51, 1.5),
      figure('matchSignificantStrikes', 38, 27, 0.6),
      figure('matchTakedowns', 1, 2),
      figure('matchKnockdowns', 1, 0),
    ],
    events: [
      { time: '8:42', side: 0, text: translateAll('matchKnockdown') },
      { time: '6:15', side: 1, text: translateAll('matchTakedown') },
      { time: '3:58', side: 0, text: translateAll('matchTakedown') },
      { time: '1:20', side: 1, text: translateAll('matchTakedown') },
    ],
  };
}
