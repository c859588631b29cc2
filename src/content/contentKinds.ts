import type { ContentKey } from './types';
import {
  AccessTypes,
  BucketType,
  isContentLive,
  isContentTypeLive,
  isContentVod,
  RowTypes,
  VideoStates,
  VideoTypesConstants,
} from './vocabulary';

export type PlaybackKind = 'VOD' | 'LIVE' | 'PLAYLIST';

/** True for a row of content, false for a section that holds rows. */
export function isBucket(record?: object | null): boolean {
  return !!record && 'paging' in record && 'type' in record;
}

export const isBucketResponse = isBucket;

/** True for a row that references its items by key; false for one that embeds them. */
export function isBucketNormalized<Bucket extends { contentList?: unknown[] | null }>(
  bucket: Bucket,
): bucket is Bucket & { contentList: ContentKey[] } {
  const first = bucket.contentList?.[0];
  return !!first && typeof first === 'string';
}

/** Maps a content type to its playback kind. */
export function getContentType(type?: string): PlaybackKind | null {
  const kinds: Record<string, PlaybackKind> = VideoTypesConstants;
  return type && Object.hasOwn(kinds, type) ? (kinds[type] ?? null) : null;
}

export function isLive(type: string | undefined, state: VideoStates): boolean {
  return getContentType(type) === 'LIVE' && state === VideoStates.LIVE_STARTED;
}

export function isUpcoming(type: string | undefined, state: VideoStates): boolean {
  return getContentType(type) === 'LIVE' && state === VideoStates.LIVE_UPCOMING;
}

export function isVod(type?: string): boolean {
  return getContentType(type) === 'VOD';
}

/** Whether this is an upcoming live event; the player accepts those without a stream. */
export function getIsUpcomingEvent(type?: string, live?: boolean, startDate?: number): boolean {
  return isContentTypeLive(type) && !live && (startDate === undefined || startDate >= Date.now());
}

interface PlayableRecord {
  type?: string;
  accessLevel?: string;
  duration?: number;
  watchProgress?: number;
  live?: boolean;
}

export function getVideoPlaybackState(content: PlayableRecord): VideoStates {
  if (content.accessLevel === AccessTypes.DENIED) return VideoStates.LOCKED;
  if (isContentVod(content)) {
    if (content.duration === content.watchProgress) return VideoStates.VOD_ENDED;
    return content.watchProgress ? VideoStates.VOD_STARTED : VideoStates.VOD;
  }
  if (isContentLive(content)) {
    return content.live ? VideoStates.LIVE_STARTED : VideoStates.LIVE_UPCOMING;
  }
  return VideoStates.VOD;
}

interface RowOfContent {
  type?: string;
  contentList?: unknown[];
  rowTypeData?: { rowType?: string; displayPosters?: boolean };
}

export function getBucketsInfo(buckets: RowOfContent[]) {
  const filled = buckets.filter(bucket => bucket.contentList?.length);
  const first = filled[0];
  return {
    totalBuckets: buckets.length,
    renderedBuckets: filled.length,
    firstBucketIndex: first ? buckets.indexOf(first) : null,
  };
}

/** Whether the first non-empty row has a special layout. */
export function isFirstBucketSpecial(buckets: RowOfContent[]): boolean {
  const first = buckets.find(bucket => bucket.contentList?.length);
  if (!first) return false;
  const rowType = first.rowTypeData?.rowType;
  return (
    rowType === RowTypes.INLINE ||
    rowType === RowTypes.FEATURED ||
    first.type === BucketType.VOD_PLAYLIST ||
    first.rowTypeData?.displayPosters === true
  );
}

const CONTENT_ENDPOINTS = {
  getData: { vod: '/vod', live: '/event' },
  getDataV5: { vod: '/manifest/video', live: '/manifest/event' },
  getPlaybackUrl: { vod: '/stream/vod', live: '/stream/event' },
} as const;

/** The API path for one item of a type; the caller appends the id. */
export function getContentEndpoint(
  type: string | undefined,
  purpose: keyof typeof CONTENT_ENDPOINTS,
): string {
  return CONTENT_ENDPOINTS[purpose][isContentTypeLive(type) ? 'live' : 'vod'];
}

export function getTrailerThumbnailUrl(
  trailers?: { thumbnailUrl?: string }[] | null,
): string | undefined {
  return trailers?.find(trailer => trailer.thumbnailUrl)?.thumbnailUrl;
}
