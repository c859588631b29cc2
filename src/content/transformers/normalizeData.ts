/*
 * Flattens API rows into one table of rows and one of items, so that a stored row holds keys
 * instead of the items themselves. For each row the items are normalised first, and the keys that
 * come back become its `contentList`. Id lists keep the response order.
 */
import { AvailabilityState } from '#/realm/vocabulary';
import type { ContentBucket, ContentItem, ContentKey, ServiceBucket } from '../types';
import { BucketType, isBucketEPG, OriginalBucketType } from '../vocabulary';
import { normalizeContentList } from './normalizeContent';

export interface NormalizedSection {
  buckets: { allIds: string[]; byId: Record<string, ContentBucket> };
  contents: { allIds: ContentKey[]; byId: Record<ContentKey, ContentItem> };
  sectionHasBackgroundVideo: boolean;
}

/** Row types that are renamed when stored; all others are kept as is. */
const BUCKET_TYPES = new Map<string, string>([
  [OriginalBucketType.PLAYLISTS, BucketType.VOD_PLAYLIST],
  [OriginalBucketType.UPCOMING, BucketType.LIVE],
  [OriginalBucketType.VOD_FAVOURITES, BucketType.VOD],
  [OriginalBucketType.VOD_PLAYLIST, BucketType.VOD],
  [OriginalBucketType.VOD_RESUME, BucketType.VOD],
  [OriginalBucketType.VOD_VIDEO, BucketType.VOD],
]);

export const transformBucketType = (type: string): string => BUCKET_TYPES.get(type) ?? type;

/**
 * Uses the first truthy candidate, so an empty or zero id is passed over. The fallback contains
 * the API type, not the stored one.
 */
const getBucketId = (bucket: ServiceBucket): string =>
  String(bucket.bucketId || bucket.exid || `${bucket.type}.${bucket.name}`);

/** Splits API rows into rows of keys and the items that they reference. */
export function normalizeData(
  serviceBuckets: ServiceBucket[] | null | undefined,
  fetchedAt?: number,
): NormalizedSection {
  const buckets: NormalizedSection['buckets'] = { allIds: [], byId: {} };
  const contents: NormalizedSection['contents'] = { allIds: [], byId: {} };
  let sectionHasBackgroundVideo = false;

  for (const serviceBucket of serviceBuckets ?? []) {
    const { type: originalType, contentList } = serviceBucket;
    // Continue-watching items get separate keys because they carry their watch context.
    const keyType = originalType === OriginalBucketType.VOD_RESUME ? originalType : undefined;
    const { ids, entities } = normalizeContentList(contentList, keyType, fetchedAt);
    // An item that appears in two rows is listed twice here, but has one entry in `byId`, where
    // the later copy replaces the earlier.
    for (const id of ids) contents.allIds.push(id);
    Object.assign(contents.byId, entities);

    const bucketId = getBucketId(serviceBucket);
    // Several API types are stored as `VOD`, so `originalType` is what still tells such rows
    // apart.
    const bucket: ContentBucket = {
      ...serviceBucket,
      bucketId,
      originalType,
      type: transformBucketType(originalType),
      fetchedAt,
      contentList: ids,
    };
    buckets.allIds.push(bucketId);
    buckets.byId[bucketId] = bucket;
    // One matching row is enough: once true, the flag stays true for the section.
    sectionHasBackgroundVideo ||=
      isBucketEPG(bucket) && bucket.backgroundVideoState === AvailabilityState.ENABLED;
  }

  return { buckets, contents, sectionHasBackgroundVideo };
}
