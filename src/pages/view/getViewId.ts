import { ViewType } from '#/content/pageVocabulary';
import type { ContentId } from '#/content/types';

const VIEW_TYPES: readonly string[] = Object.values(ViewType);

/** The key under which a view is stored. An id that already is a key is returned unchanged. */
export function getViewId(type: string, id?: ContentId | null): string {
  if (!id || id === type) return type;
  // The video page's type is in upper case, so it isn't one of the view types.
  const isKey =
    typeof id === 'string' && [...VIEW_TYPES, `${type}_`].some(prefix => id.startsWith(prefix));
  return isKey ? id : `${type}_${id}`;
}
