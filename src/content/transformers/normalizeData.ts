import { AvailabilityState } from '#/realm/vocabulary';
import type { ContentBucket, ContentItem, ContentKey, ServiceBucket } from '../types';
import { BucketType, isBucketEPG, OriginalBucketType } from '../vocabulary';
import { normalizeContentList } from './normalizeContent';

export interface NormalizedSection {
  buckets: { allIds: string[]; byId: Record<string, ContentBucket> };
  contents: { allIds: ContentKey[]; byId: Record<ContentKey, ContentItem> };
  sectionHasBackgroundVideo: boolean;
}

/** Row types that are stored under another word; all others keep their own. */
const BUCKET_TYPES = new Map<string, string>([
  [OriginalBucketType.PLAYLISTS, BucketType.VOD_PLAYLIST],
  [OriginalBucketType.UPCOMING, BucketType.LIVE],
  [OriginalBucketType.VOD_FAVOURITES, BucketType.VOD],
  [OriginalBucketType.VOD_PLAYLIST, BucketType.VOD],
  [OriginalBucketType.VOD_RESUME, BucketType.VOD],
  [OriginalBucketType.VOD_VIDEO, BucketType.VOD],
]);

export const transformBucketType = (type: string): string => BUCKET_TYPES.get(type) ?? type;

const getBucketId = (bucket: ServiceBucket): string =>
  String(bucket.bucketId || bucket.exid || `${bucket.type}.${bucket.name}`);

/** Parts the rows of the web service into rows of keys and the records that they name. */
export function normalizeData(
  serviceBuckets: ServiceBucket[] | null | undefined,
  fetchedAt?: number,
): NormalizedSection {
  const buckets: NormalizedSection['buckets'] = { allIds: [], byId: {} };
  const contents: NormalizedSection['contents'] = { allIds: [], byId: {} };
  let sectionHasBackgroundVideo = false;

  for (const serviceBucket of serviceBuckets ?? []) {
    const { type: originalType, contentList } = serviceBucket;
    // What was watched last is kept apart, since its records carry where they were watched.
    const keyType = originalType === OriginalBucketType.VOD_RESUME ? originalType : undefined;
    const { ids, entities } = normalizeContentList(contentList, keyType, fetchedAt);
    for (const id of ids) contents.allIds.push(id);
    Object.assign(contents.byId, entities);

    const bucketId = getBucketId(serviceBucket);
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
    sectionHasBackgroundVideo ||=
      isBucketEPG(bucket) && bucket.backgroundVideoState === AvailabilityState.ENABLED;
  }

  return { buckets, contents, sectionHasBackgroundVideo };
}
