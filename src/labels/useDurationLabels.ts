import { useContext } from 'react';
import { store } from '#/base/store';
import { getDurationForAccessibility } from './dates/durations';
import { findText } from './findText';
import { LabelsContext } from './LabelsContext';
import { LanguageSelectors } from './language/selectors';

interface DurationRequest {
  /** Both in seconds. */
  contentDuration: number;
  watchProgress: number;
  options: {
    /**
     * Abbreviated units, for display next to a progress bar; otherwise full words, for screen
     * readers.
     */
    applyShorthand?: boolean;
    /** Use the remaining time instead of the total duration. */
    applyRemaining?: boolean;
  };
}

function formatShortDuration(seconds: number, translate: (key: string) => string): string {
  const minutes = Math.floor(seconds / 60);
  if (minutes === 0) return `${seconds}${translate('secondsS')}`;
  const parts = [
    [Math.floor(minutes / 60), 'hoursH'],
    [minutes % 60, 'minutesM'],
  ] as const;
  return parts
    .filter(([count]) => count > 0)
    .map(([count, unit]) => `${count}${translate(unit)}`)
    .join(' ');
}

/** A video's total or remaining duration as a localised string; empty if no time remains. */
export function useDurationLabels({
  contentDuration,
  watchProgress,
  options: { applyShorthand, applyRemaining },
}: DurationRequest): string {
  const { activeLocale, labels } = useContext(LabelsContext);
  const translate = (key: string) => findText(labels, key) ?? '';
  const seconds = Math.floor(applyRemaining ? contentDuration - watchProgress : contentDuration);
  if (!(seconds > 0)) return '';
  if (applyShorthand) return formatShortDuration(seconds, translate);
  const language = activeLocale || LanguageSelectors.getLanguage(store.getState());
  return getDurationForAccessibility(seconds, translate, language, seconds >= 60);
}
