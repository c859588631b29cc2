import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentItem, ContentKey } from '#/content/types';

/** Content store keys for the items of a response; empty if the list is missing. */
export function toContentKeys(records?: ContentItem[] | null): ContentKey[] {
  return records?.map(({ type, id }) => contentKey(type, id)) ?? [];
}
