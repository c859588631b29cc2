/*
 * Builds the sample widgets for one bout as a map from kind to template. A shared helper turns
 * labels into options with fixed ids, votes and correct values, and several kinds reuse the same
 * option lists. Each prediction also yields a follow-up entry with the same template, so the
 * question and its outcome can't drift apart.
 */
import type { Bout } from '../content/bouts';
import { getFighterName } from '../content/fighters';
import { type Phrase, type PhraseKey, plain } from '../labels/translate';

export interface OptionTemplate {
  id: string;
  label: PhraseKey | Phrase;
  /** The subject of its image. */
  portrait?: string;
  /** The sample audience's votes. */
  votes: number;
  isCorrect?: boolean;
  correctNumber?: number;
}

export interface WidgetTemplate {
  title: PhraseKey;
  options: OptionTemplate[];
  /** The subject of its image. */
  image?: string;
}

/**
 * Position decides everything: the second label is the correct one, and the correct numbers run 2,
 * 3, 4, 5. There are ids and votes for four labels; a fifth would get an empty id and no votes.
 */
const choices = (...labels: (PhraseKey | Phrase)[]): OptionTemplate[] =>
  labels.map((label, index) => ({
    id: 'abcd'.charAt(index),
    label,
    votes: [9, 6, 4, 1][index] ?? 0,
    isCorrect: index === 1,
    correctNumber: index + 2,
  }));

const endings = choices('widgetKnockout', 'widgetSubmission', 'widgetDecision');

/**
 * The sample widgets about a bout, by kind and in the order of the sample timeline. The app has no
 * component for "rich-post".
 */
export function createWidgetTemplates({ blue, red }: Bout): ReadonlyMap<string, WidgetTemplate> {
  // Red comes first, so blue is the correct option wherever these names or portraits are used.
  const contenders = [red, blue];
  const names = choices(...contenders.map(fighter => plain(getFighterName(fighter))));
  const portraits = names.map((option, index) => ({
    ...option,
    portrait: contenders[index]?.slug,
  }));
  const predictions = {
    'text-prediction': { title: 'widgetEnding', options: endings },
    'image-prediction': { title: 'widgetWinner', options: portraits },
    'text-number-prediction': { title: 'widgetTakedowns', options: names },
    'image-number-prediction': { title: 'widgetRoundsWon', options: portraits },
  } as const;
  // A Map iterates in insertion order, so moving an entry here changes the order in which the
  // simulated audience publishes the kinds.
  return new Map(
    Object.entries<WidgetTemplate>({
      'text-poll': { title: 'widgetBestFinish', options: endings },
      'image-quiz': { title: 'widgetLongerReach', options: portraits },
      'cheer-meter': { title: 'widgetCheer', options: portraits },
      'emoji-slider': {
        title: 'widgetRateRound',
        options: choices(...['😴', '😐', '😮', '😍'].map(plain)),
      },
      alert: {
        title: 'widgetAlertTitle',
        options: [],
        image: `faceoff_${red.slug}_${blue.slug}`,
      },
      'rich-post': { title: 'widgetAlertTitle', options: [] },
      'image-poll': { title: 'widgetRoundWinner', options: portraits },
      'text-quiz': { title: 'widgetTitleRounds', options: choices(...['3', '5', '12'].map(plain)) },
      'text-ask': { title: 'widgetAsk', options: [] },
      ...predictions,
      ...Object.fromEntries(
        Object.entries(predictions).map(([kind, template]) => [`${kind}-follow-up`, template]),
      ),
    }),
  );
}
