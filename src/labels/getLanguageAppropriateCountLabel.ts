import { store } from '#/base/store';
import { getLanguageNumberAgreement, MAPPED_COUNT_LABELS } from './countLabels';
import { getLabel } from './getLabel';
import { LanguageSelectors } from './language/selectors';
import { isArabic } from './languages';

export type CountKind = keyof typeof MAPPED_COUNT_LABELS;

/** "1 video", "12 episodes" and so on, in the selected language's plural form. */
export function getLanguageAppropriateCountLabel(kind?: CountKind, count?: number): string {
  if (!kind || !count) return '';
  const locale = LanguageSelectors.getLanguage(store.getState());
  const agreement = getLanguageNumberAgreement(count, isArabic(locale));
  const token = kind === 'SERIES' ? 'seasonCount' : 'vodCount';
  return getLabel(MAPPED_COUNT_LABELS[kind]?.[agreement], { [token]: String(count) });
}

export function getSeasonLabel({
  title,
  episodeCount,
}: {
  title?: string;
  episodeCount?: number;
}): string {
  if (!title || !episodeCount) return '';
  return `${title} (${getLanguageAppropriateCountLabel('SEASON', episodeCount)})`;
}
