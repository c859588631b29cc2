import { patch } from '#/lib/patch';
import { patchDeep } from '#/lib/patchDeep';
import { eventsInitialState, sectionInitialState, tagInitialState } from '../initialState';
import type {
  ContentBucket,
  ContentId,
  ContentItem,
  ContentKey,
  ContentListState,
  ContentState,
  SectionState,
} from '../types';

function patchEntry<Entry extends object>(
  entries: Record<string, Entry>,
  key: ContentId,
  initial: Entry,
  changes: Partial<Entry>,
): Record<string, Entry> {
  const stored = Object.hasOwn(entries, key) ? entries[key] : undefined;
  const entry = patch(stored ?? initial, changes);
  return entry === stored ? entries : { ...entries, [key]: entry };
}

export function patchSection(
  state: ContentState,
  section: string,
  changes: Partial<SectionState>,
): ContentState {
  const sections = patchEntry(state.sections, section, sectionInitialState, changes);
  return patch(state, { sections });
}

/** An unknown row gets an entry without a `bucketId`, which readers don't treat as a row. */
export function patchBucket(
  state: ContentState,
  bucketId: string,
  changes: Partial<ContentBucket>,
): ContentState {
  const buckets = patchEntry(state.buckets, bucketId, {} as ContentBucket, changes);
  return patch(state, { buckets });
}

export function patchEvent(
  state: ContentState,
  eventId: ContentId,
  changes: Partial<ContentListState>,
): ContentState {
  return patch(state, { events: patchEntry(state.events, eventId, eventsInitialState, changes) });
}

export function patchTag(
  state: ContentState,
  tag: ContentId,
  changes: Partial<ContentListState>,
): ContentState {
  return patch(state, { tags: patchEntry(state.tags, tag, tagInitialState, changes) });
}

/** Stores items, replacing those under the same keys. */
export function storeRecords(
  state: ContentState,
  records: Record<ContentKey, ContentItem>,
): ContentState {
  const { contents } = state;
  let changed: typeof contents | undefined;
  for (const key in records) {
    const record = records[key];
    if (!record || record === contents[key]) continue;
    changed ??= { ...contents };
    changed[key] = record;
  }
  return changed ? { ...state, contents: changed } : state;
}

/** Deep-merges items into the store, keeping fields that only the stored ones have. */
export function mergeRecords(
  state: ContentState,
  records: Record<ContentKey, ContentItem>,
): ContentState {
  const merged = Object.entries(records).map(([key, record]) => {
    const stored = state.contents[key];
    return [key, stored ? patchDeep(stored, record) : record] as const;
  });
  return storeRecords(state, Object.fromEntries(merged));
}
