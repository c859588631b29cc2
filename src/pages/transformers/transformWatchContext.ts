/*
 * Appends the page's series to the watch contexts. When there is nothing to add, the caller gets
 * its own array back, otherwise a new one.
 */
import type { ContentId, WatchContext } from '#/content/types';
import { WatchContextType } from '#/content/vocabulary';
import type { CMSElement } from '#/uikit/elements/types';
import { ElementType } from '#/uikit/elements/vocabulary';
import { getAttributes } from '../engine/elements';

/** Adds the page's series to a watch context that has none. */
export function transformWatchContext(
  contexts: WatchContext[] | undefined,
  elements: readonly CMSElement[] = [],
): WatchContext[] | undefined {
  const series = elements.find(({ $type }) => $type === ElementType.SERIES);
  const { id, title } = getAttributes<{ id: ContentId; title: string }>(series);
  if (!contexts || id === undefined) return contexts;
  // This makes a second run on the result harmless, as the series is then present.
  if (contexts.some(({ type }) => type === WatchContextType.SERIES)) return contexts;
  // The id is stored as text: 5 becomes `'5'`.
  return [...contexts, { id: String(id), type: WatchContextType.SERIES, seriesTitle: title }];
}
