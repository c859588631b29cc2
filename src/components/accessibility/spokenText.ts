import { store } from '#/base/store';
import { getTimeUnitLabel } from '#/labels/dates/durations';
import { getLabel } from '#/labels/getLabel';
import { LABELS, type LabelKey } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';

const CLOCK = /^(?:(\d{1,2}):)?(\d{1,2}):(\d{2})$/;
const EPISODE = /s\s*(\d+)\s*[: ,]?\s*e\s*(\d+)/i;
const DURATION_PART = /(\d+)\s*([hms])\b/gi;
const PLURALS = new Map<string, LabelKey>([
  ['h', LABELS.hours],
  ['m', LABELS.minutes],
  ['s', LABELS.seconds],
]);

/** Spells out a time such as 1:05; any other string is returned unchanged. */
export function getTimeAccessibilityLabel(clock = ''): string {
  const match = CLOCK.exec(clock);
  if (!match) return clock;
  const [hours = 0, minutes = 0, seconds = 0] = match.slice(1).map(part => Number(part ?? 0));
  const language = LanguageSelectors.getLanguagePrefix(store.getState());
  const speak = (unit: 'hours' | 'minutes' | 'seconds', count: number) =>
    `${count} ${getLabel(getTimeUnitLabel(unit, count, language))}`;
  const isZero = !hours && !minutes;
  return [
    hours && speak('hours', hours),
    minutes && speak('minutes', minutes),
    (seconds || isZero) && speak('seconds', seconds),
  ]
    .filter(Boolean)
    .join(', ');
}

/** Spells out the first episode code, such as S01E02, in a string. */
export function getSeasonEpisodeAccessibilityLabel(text: string): string {
  return text.replace(EPISODE, (_, seasonNumber: string, episodeNumber: string) =>
    [
      getLabel(LABELS.ttsSeasonNumber, { seasonNumber }),
      getLabel(LABELS.ttsEpisodeNumber, { episodeNumber }),
    ].join(', '),
  );
}

/** Spells out the units in a string such as "1h 20m". */
export function normalizeTime(text: string): string {
  return text.replace(
    DURATION_PART,
    (_, count: string, unit: string) => `${count} ${getLabel(PLURALS.get(unit.toLowerCase()))}`,
  );
}
