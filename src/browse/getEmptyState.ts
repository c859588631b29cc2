import type { NoResultsProps } from '#/components/NoResults';
import { LABELS } from '#/labels/LABELS';

/** A list's own empty state, unless its request failed. The list adds Retry to the error. */
export function getEmptyState(
  hasFailed: boolean,
  noResults?: NoResultsProps,
): NoResultsProps | undefined {
  if (!hasFailed) return noResults;
  const { icon, iconImageSource } = noResults ?? {};
  return { icon, iconImageSource, title: LABELS.sorrySomethingWentWrong };
}
