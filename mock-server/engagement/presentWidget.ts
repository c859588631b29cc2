/*
 * Turns a running widget into the record sent to a caller, in the caller's language. The template
 * supplies the texts and images, and the widget itself the results and timing. The remaining time
 * and the caller's own answer together decide whether the options carry their correct values.
 */
import type { WidgetAnswer, Widget as WidgetRecord } from '#/plugins/engagement/types';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { translate } from '../labels/translate';
import type { Widget } from './Widget';

/** Serializes a widget. What is correct stays secret while it could still help the caller. */
export function presentWidget(
  { id, kind, results, template, time }: Widget,
  answer: WidgetAnswer | undefined,
  caller: Caller,
  now: number,
): WidgetRecord {
  const { language } = caller;
  // Stays undefined for a widget without a time limit, so such a quiz is revealed only by an
  // answer, never by running out.
  const secondsLeft = time && Math.max(time.endsAt - now, 0) / 1000;
  // Plain predictions stay hidden even after time runs out; their follow-up kinds reveal the
  // outcome.
  const isRevealed =
    kind.endsWith('follow-up') || (kind.endsWith('quiz') && (!!answer || secondsLeft === 0));
  return {
    id,
    kind,
    title: translate(language, template.title),
    options: template.options.map(option => ({
      id: option.id,
      label: translate(language, option.label),
      image_url: option.portrait && getSampleImageUrl(caller, 'portrait', option.portrait),
      ...(isRevealed && { is_correct: option.isCorrect, correct_number: option.correctNumber }),
    })),
    results,
    answer,
    duration: time?.seconds,
    seconds_left: secondsLeft,
    ...(kind === 'alert' && {
      text: translate(language, 'widgetAlertText'),
      image_url: template.image && getSampleImageUrl(caller, 'wide', template.image),
      link_url: 'https://www.vantor.example/tickets',
    }),
  };
}
