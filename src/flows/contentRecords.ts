import type { RootState } from '#/app/rootReducer';
import type { ContentItem, ContentKey } from '#/content/types';

/** The keys under which the content store holds the records of an answer; none for a missing list. */
export function toContentKeys(records?: ContentItem[] | null): ContentKey[] {
  return Array.isArray(records) ? records.map(record => `${record.type}.${record.id}`) : [];
}

/** Hands out its last list again for as long as a new one would hold the same records. */
export function makeKeepList<Args extends unknown[]>(
  getList: (state: RootState, ...args: Args) => ContentItem[],
): typeof getList {
  let last: ContentItem[] = [];
  return (state, ...args) => {
    const next = getList(state, ...args);
    const isSame = next.length === last.length && next.every((record, at) => record === last[at]);
    if (!isSame) last = next;
    return last;
  };
}
