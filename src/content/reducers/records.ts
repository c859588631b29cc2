import { patch } from '#/lib/patch';
import type { ContentList, PremiereUpdates } from '../actions';
import { eventsInitialState, tagInitialState } from '../initialState';
import type { FavouriteRequest } from '../requests';
import {
  contentKey,
  normalizeContent,
  normalizeContentList,
} from '../transformers/normalizeContent';
import { FAVOURITES_BUCKET_ID } from '../transformers/responsesToBuckets';
import type { ContentId, ContentItem, ContentKey, ContentState } from '../types';
import { ComputedReleaseType, EContentType, isContentVod, OriginalBucketType } from '../vocabulary';
import { mergeRecords, patchBucket, patchEvent, patchTag, storeRecords } from './changes';

export function storeRecord(state: ContentState, record: ContentItem): ContentState {
  return storeRecords(state, { [contentKey(record.type, record.id)]: normalizeContent(record) });
}

export function storeList(state: ContentState, records?: ContentItem[] | null): ContentState {
  return storeRecords(state, normalizeContentList(records).entities);
}

export function mergeList(state: ContentState, records?: ContentItem[] | null): ContentState {
  return mergeRecords(state, normalizeContentList(records).entities);
}

/**
 * Stores a session's video only if it isn't stored yet: the stored item has user-specific fields.
 */
export function storeSessionVideo(state: ContentState, video: ContentItem): ContentState {
  const isStored = state.contents[contentKey(video.type, video.id)]?.id !== undefined;
  return isStored ? state : storeRecord(state, video);
}

export function setLive(state: ContentState, id: ContentId, live: boolean): ContentState {
  const key = contentKey(EContentType.LIVE, id);
  return storeRecords(state, {
    [key]: patch(state.contents[key] ?? ({} as ContentItem), { live }),
  });
}

export function storeEventVideos(
  state: ContentState,
  { contentList, eventId, paging }: ContentList & { eventId: ContentId },
): ContentState {
  const { ids, entities } = normalizeContentList(contentList);
  const list = { ...eventsInitialState, paging, contentList: ids };
  return patchEvent(storeRecords(state, entities), eventId, list);
}

export function storeTagVideos(
  state: ContentState,
  { contentList, id, paging }: ContentList & { id: ContentId },
  isNextPage: boolean,
): ContentState {
  const { ids, entities } = normalizeContentList(contentList);
  const stored = (isNextPage && state.tags[id]?.contentList) || [];
  const list = { ...tagInitialState, isFetching: false, paging, contentList: [...stored, ...ids] };
  return patchTag(storeRecords(state, entities), id, list);
}

export function setFavourite(
  state: ContentState,
  { id, type, favourite }: FavouriteRequest,
): ContentState {
  const key = contentKey(type, id);
  const resumeKey = contentKey(OriginalBucketType.VOD_RESUME, id);
  const resumed = state.contents[resumeKey];
  const record = state.contents[key] ?? resumed;
  if (!record || !isContentVod(record)) return state;

  const flagged = storeRecords(state, {
    [key]: patch(record, { favourite }),
    ...(resumed && { [resumeKey]: patch(resumed, { favourite }) }),
  });
  const row = state.buckets[FAVOURITES_BUCKET_ID]?.contentList ?? [];
  if (row.includes(key) === favourite) return flagged;
  const contentList = favourite ? [key, ...row] : row.filter(entry => entry !== key);
  return patchBucket(flagged, FAVOURITES_BUCKET_ID, { contentList });
}

function withoutPremiere(video: ContentItem): Partial<ContentItem> {
  const { computedReleases } = video;
  const premiere = computedReleases?.find(({ type }) => type === ComputedReleaseType.PREMIERE);
  return {
    premiereRelease: undefined,
    computedReleases: computedReleases?.filter(release => release !== premiere),
  };
}

/** Updates videos whose premiere started or ended. */
export function updatePremieres(state: ContentState, updates: PremiereUpdates): ContentState {
  const changed: Record<ContentKey, ContentItem> = {};
  for (const [id, update] of Object.entries(updates)) {
    const { shouldRemoveRelease, isPremiereVodCurrentlyLive } = update;
    const key = contentKey(EContentType.VOD, id);
    const video = state.contents[key];
    if (!video) continue;
    changed[key] = {
      ...video,
      ...(shouldRemoveRelease && withoutPremiere(video)),
      isPremiereVod: !shouldRemoveRelease,
      isPremiereVodCurrentlyLive,
    };
  }
  return storeRecords(state, changed);
}
