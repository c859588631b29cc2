/*
 * Keeps one widget's answers and works out its results. `answer` has the body checked against the
 * widget's kind and its template's options, then stores what is left under the profile id,
 * replacing any earlier answer. The results are computed afresh from the stored answers on each
 * read, so there are no totals to keep in step.
 */
import type { WidgetAnswer, WidgetResults } from '#/plugins/engagement/types';
import type { WidgetTemplate } from './widgetTemplates';

/**
 * The limit for each option in one request, not for a profile's total.
 */
const MAX_TAPS = 50;
const MAX_TEXT_LENGTH = 280;
/** The sample audience's slider values. */
const SAMPLE_VALUES = [0.9, 0.7, 0.8, 0.6];

/** Reads a message or an open answer; undefined if it is blank or too long. */
export function readText(value: unknown): string | undefined {
  const text = typeof value === 'string' ? value.trim() : '';
  return text && text.length <= MAX_TEXT_LENGTH ? text : undefined;
}

/**
 * Strings such as "3", fractions and NaN are refused, because `Number.isInteger` doesn't convert.
 */
const isCount = (value: unknown): value is number => Number.isInteger(value) && Number(value) >= 0;

/** A published widget with its answers. */
export class Widget {
  /** By profile id. */
  readonly answers = new Map<string, WidgetAnswer>();
  /**
   * Grows with each stored answer, replacements included, so that newer results can be told from
   * older ones.
   */
  private revision = 0;

  constructor(
    readonly id: string,
    readonly programId: string,
    readonly sequence: number,
    readonly kind: string,
    readonly template: WidgetTemplate,
    /** Undefined for a widget without a time limit. */
    readonly time?: { seconds: number; endsAt: number },
  ) {}

  get results(): WidgetResults {
    const answers = [...this.answers.values()];
    // An answer adds its taps for the option or, without taps, 1 if it chose the option. With 12
    // template votes and taps of 3 and 4, the option shows 19.
    const count = (id: string) =>
      answers.reduce(
        (sum, { option_id, taps }) => sum + (taps?.[id] ?? Number(option_id === id)),
        0,
      );
    // The samples keep the list from being empty, so the average is always defined. They average
    // 0.75; one answer of 0.25 makes it 3.25 / 5 = 0.65.
    const values = [...SAMPLE_VALUES, ...answers.flatMap(({ value }) => value ?? [])];
    return {
      revision: this.revision,
      counts: Object.fromEntries(
        this.template.options.map(({ id, votes }) => [id, votes + count(id)]),
      ),
      average: values.reduce((sum, value) => sum + value) / values.length,
    };
  }

  /** Whether a second answer is refused. */
  get isAnsweredOnce(): boolean {
    // Matches parts of the kind, such as `text-quiz`. `answer` doesn't check this itself, so
    // callers have to ask first.
    return /quiz|slider|ask|number/.test(this.kind);
  }

  /** Stores the answer; false if it doesn't fit the kind of widget. */
  answer(profileId: string, body: Record<string, unknown>): boolean {
    // The last answer is passed along because taps add up instead of being replaced.
    const answer = this.readAnswer(body, this.answers.get(profileId));
    if (!answer) return false;
    this.answers.set(profileId, answer);
    this.revision += 1;
    return true;
  }

  private readAnswer(body: Record<string, unknown>, last?: WidgetAnswer): WidgetAnswer | undefined {
    const { kind } = this;
    const ids = this.template.options.map(({ id }) => id);
    const { numbers, option_id, taps, value } = body;
    // Must precede the test for `number`, which a follow-up's kind could also pass.
    // `Engagement.getAnswer` takes a follow-up's answer from the prediction.
    if (kind.endsWith('follow-up')) return undefined;
    if (kind === 'text-ask') {
      const text = readText(body['text']);
      return text ? { text } : undefined;
    }
    if (kind === 'emoji-slider') {
      return typeof value === 'number' && value >= 0 && value <= 1 ? { value } : undefined;
    }
    if (kind === 'cheer-meter') {
      // `Object()` turns missing or null taps into an empty object, so they count as 0. With 30
      // taps stored, 70 more are cut to 50 and make 80.
      const added = (id: string) =>
        isCount(Object(taps)[id]) ? Math.min(Object(taps)[id], MAX_TAPS) : 0;
      return { taps: Object.fromEntries(ids.map(id => [id, (last?.taps?.[id] ?? 0) + added(id)])) };
    }
    if (kind.includes('number')) {
      // Each option needs a count; a single missing or invalid one refuses the whole answer.
      const entries = ids.map(id => [id, Object(numbers)[id]]);
      return entries.every(([, count]) => isCount(count))
        ? { numbers: Object.fromEntries(entries) }
        : undefined;
    }
    return typeof option_id === 'string' && ids.includes(option_id) ? { option_id } : undefined;
  }
}
