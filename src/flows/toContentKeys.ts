import { contentKey } from '#/content/transformers/normalizeContent';
import type { ContentItem, ContentKey } from '#/content/types';

/** The keys under which the content store holds the records of an answer; none for a missing list. */
export function toContentKeys(records?: ContentItem[] | null): ContentKey[] {
  return records?.map(({ type, id }) => contentKey(type, id)) ?? [];
}
