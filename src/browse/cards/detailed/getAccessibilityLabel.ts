import { store } from '#/base/store';
import { getDurationForAccessibility } from '#/labels/dates/durations';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import { getLockLabel } from '../pieces/PadLock';
import type { DetailedCardProps } from './DetailedCard';

const NUMBERED = /^(\d+)\.\s*(\S.*)$/s;

/** Makes screen readers announce "3. The weigh-in" as episode 3. */
export function getAccessibilityLabelForTitle(title: string): string {
  return title.replace(
    NUMBERED,
    (_, episodeNumber: string, rest: string) =>
      `${getLabel(LABELS.ttsEpisodeNumber, { episodeNumber })}, ${rest}`,
  );
}

const getDurationLabel = (seconds: number): string =>
  getDurationForAccessibility(
    seconds,
    getLabel,
    LanguageSelectors.getLanguagePrefix(store.getState()),
  );

/** Joins everything that a detailed card shows, most important first. */
export function getAccessibilityLabel(card: DetailedCardProps): string {
  const { duration, footerInfo, subtitle = '', title = '' } = card;
  return [
    card.accessibilityLabelPrefix,
    getAccessibilityLabelForTitle(title),
    getAccessibilityLabelForTitle(subtitle),
    getLockLabel(card.accessLevel),
    card.upcomingReleaseTag,
    duration && getDurationLabel(duration),
    card.additionalInfoAccessibilityLabel,
    // The footer starts with the duration, which is already announced.
    !duration && footerInfo,
    card.description,
  ]
    .filter(Boolean)
    .join(', ');
}
