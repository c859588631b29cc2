import { union } from '#/lib/arrays';
import type { ContentFailure, ShortcutsPage } from '../actions';
import { getSectionState, sectionInitialState } from '../initialState';
import type { SectionPage } from '../requests';
import { isSameList } from '../stableList';
import { normalizeData } from '../transformers/normalizeData';
import {
  transformFavouritesToBuckets,
  transformHistoryToBuckets,
  transformPlaylistInfoToBuckets,
} from '../transformers/responsesToBuckets';
import type {
  BucketShortcut,
  ContentBucket,
  ContentState,
  Paging,
  SectionState,
  ServiceBucket,
} from '../types';
import { ContentSection, isBucketEPG } from '../vocabulary';
import { patchBucket, patchEvent, patchSection, patchTag, storeRecords } from './changes';

/** Removes the section's rows, except those that another section shows, too. */
export function emptySection(state: ContentState, section: string): ContentState {
  const { [section]: _emptied, ...others } = state.sections;
  const shown = new Set(Object.values(others).flatMap(({ bucketIds }) => bucketIds));
  const buckets = { ...state.buckets };
  for (const bucketId of getSectionState(state, section).bucketIds) {
    if (!shown.has(bucketId)) delete buckets[bucketId];
  }
  return {
    ...state,
    buckets,
    sections: { ...state.sections, [section]: { ...sectionInitialState } },
  };
}

export function startSection(state: ContentState, section: string): ContentState {
  return patchSection(state, section, { error: false, isFetching: true });
}

export function startNextPage(
  state: ContentState,
  { bucketId, section }: { bucketId?: string; section: string },
): ContentState {
  const loading = { isFetchingNext: true };
  return bucketId ? patchBucket(state, bucketId, loading) : patchSection(state, section, loading);
}

export function startShortcuts(state: ContentState, section: string): ContentState {
  if (!Object.hasOwn(state.sections, section)) return state;
  const { bucketShortcuts } = getSectionState(state, section);
  const { items = [], paging } = bucketShortcuts;
  return patchSection(state, section, {
    bucketShortcuts: {
      ...bucketShortcuts,
      items,
      paging: {
        lastSeen: paging?.lastSeen ?? null,
        moreDataAvailable: paging?.moreDataAvailable ?? false,
      },
      isFetchingNext: true,
    },
  });
}

export function appendShortcuts(state: ContentState, page: ShortcutsPage): ContentState {
  const { section, bucketShortcuts } = page;
  const { items = [] } = getSectionState(state, section).bucketShortcuts;
  const { lastSeen = null, moreDataAvailable = false } = bucketShortcuts.paging ?? {};
  return patchSection(state, section, {
    bucketShortcuts: {
      items: [...items, ...(bucketShortcuts.items ?? [])],
      paging: { lastSeen, moreDataAvailable },
      isFetchingNext: false,
    },
  });
}

export function markFailure(state: ContentState, failure: ContentFailure): ContentState {
  const { section, bucketId, eventId, id } = failure;
  const flags = { error: true, isFetching: false, isFetchingNext: false };
  let next = state;
  if (section) next = patchSection(next, section, flags);
  if (bucketId) next = patchBucket(next, bucketId, { ...flags, isFetchingNextProgrammes: false });
  if (eventId) next = patchEvent(next, eventId, flags);
  if (id) next = patchTag(next, id, flags);
  return next;
}

function getServiceBuckets(page: SectionPage): ServiceBucket[] | undefined {
  switch (page.section) {
    case ContentSection.PLAYLIST:
      return page.playlist ? transformPlaylistInfoToBuckets(page.playlist) : page.buckets;
    case ContentSection.HISTORY:
      return transformHistoryToBuckets(page);
    case ContentSection.FAVOURITE:
      return transformFavouritesToBuckets(page);
    default:
      return page.buckets;
  }
}

/** Anchored rows come first, in anchor order; anchors reference rows by exid. */
function orderBucketIds(
  shortcuts: BucketShortcut[],
  bucketIds: string[],
  buckets: Record<string, ContentBucket>,
): string[] {
  const anchored = new Map<string, string>();
  for (const bucketId of bucketIds) {
    const exid = String(buckets[bucketId]?.exid ?? bucketId);
    if (!anchored.has(exid)) anchored.set(exid, bucketId);
  }
  const front = shortcuts.flatMap(({ exid }) => anchored.get(String(exid)) ?? []);
  return union(front, bucketIds);
}

function getPagedSection(
  stored: SectionState,
  page: SectionPage,
  buckets: Record<string, ContentBucket>,
  pageIds: string[],
): Partial<SectionState> {
  const { lastSeen } = stored.paging;
  // A repeated page adds no rows, but an empty section accepts any page: when everything fits on
  // one page, its cursor equals that of a section that was never fetched.
  const isRepeated = stored.bucketIds.length > 0 && lastSeen === page.paging?.lastSeen;
  const shortcuts = lastSeen ? stored.bucketShortcuts : page.bucketShortcuts;
  const bucketIds = orderBucketIds(
    shortcuts?.items ?? [],
    isRepeated ? stored.bucketIds : union(stored.bucketIds, pageIds),
    buckets,
  );
  return {
    bucketIds: isSameList(stored.bucketIds, bucketIds) ? stored.bucketIds : bucketIds,
    bucketShortcuts: shortcuts ?? stored.bucketShortcuts,
  };
}

/** Stores a page of a section, or a page of one of its rows. */
export function storeSectionPage(state: ContentState, page: SectionPage): ContentState {
  const fetchedAt = Date.now();
  const normalized = normalizeData(getServiceBuckets(page), fetchedAt);
  const { allIds, byId } = normalized.buckets;
  const buckets = { ...state.buckets, ...byId };
  const stored = getSectionState(state, page.section);
  const changes: Partial<SectionState> = {
    ...getPagedSection(stored, page, buckets, allIds),
    background: page.background ?? stored.background,
    error: false,
    fetchedAt,
    isFetching: false,
    isFetchingNext: false,
    sectionHasBackgroundVideo:
      normalized.sectionHasBackgroundVideo || stored.sectionHasBackgroundVideo,
    seo: page.seo,
  };

  if (page.paginatedBucketId) {
    const row = state.buckets[page.paginatedBucketId];
    if (row?.bucketId) {
      // Ends the fetch even if the response contains only other rows, or this row would load
      // forever.
      const nextPage = byId[row.bucketId] ?? row;
      const contentList = union(row.contentList, nextPage.contentList);
      buckets[row.bucketId] = { ...nextPage, contentList, isFetchingNext: false };
    }
  } else {
    changes.paging = page.playlist?.paging ?? page.paging ?? sectionInitialState.paging;
    changes.heroes = page.heroes ?? null;
    changes.heroLayout = page.heroLayout ?? null;
  }

  const withSection = patchSection({ ...state, buckets }, page.section, changes);
  return storeRecords(withSection, normalized.contents.byId);
}

/** What was loaded after the last item of a fresh first page, if that item is still there. */
function getLater<Id>(fresh: readonly Id[], stored: readonly Id[], paging?: Paging): Id[] {
  const last = fresh.at(-1);
  const end = last && paging?.moreDataAvailable ? stored.lastIndexOf(last) + 1 : 0;
  return end ? stored.slice(end) : [];
}

function keepLaterPages(row: ContentBucket, stored: ContentBucket): ContentBucket {
  const later = getLater(row.contentList, stored.contentList, row.paging);
  if (!later.length) return row;
  return { ...row, contentList: union(row.contentList, later), paging: stored.paging };
}

/**
 * Replaces a section's first page in one step. Later pages stay, and so do guide rows, which update
 * themselves.
 */
export function updateSection(state: ContentState, page: SectionPage): ContentState {
  const next = storeSectionPage(emptySection(state, page.section), page);
  const buckets = { ...next.buckets };
  const contents = { ...next.contents };
  const fresh = getSectionState(next, page.section);
  for (const bucketId of fresh.bucketIds) {
    const row = next.buckets[bucketId];
    const stored = state.buckets[bucketId];
    if (!row || !stored) continue;
    if (isBucketEPG(row)) {
      buckets[bucketId] = stored;
      for (const key of stored.contentList) {
        const channel = state.contents[key];
        if (channel) contents[key] = channel;
      }
    } else {
      buckets[bucketId] = keepLaterPages(row, stored);
    }
  }
  const updated = { ...next, buckets, contents };

  const before = getSectionState(state, page.section);
  const behind = getLater(fresh.bucketIds, before.bucketIds, fresh.paging);
  if (!behind.length) return updated;
  const anchors = fresh.bucketShortcuts?.items ?? [];
  const exids = new Set(anchors.map(({ exid }) => String(exid)));
  // The anchored rows of later pages stand in front.
  const anchored = before.bucketIds.filter(id => exids.has(String(state.buckets[id]?.exid ?? id)));
  const later = union(anchored, behind);
  for (const bucketId of later) {
    const row = state.buckets[bucketId];
    if (row) buckets[bucketId] ??= row;
  }
  const bucketIds = orderBucketIds(anchors, union(fresh.bucketIds, later), buckets);
  return patchSection(updated, page.section, { bucketIds, paging: before.paging });
}
