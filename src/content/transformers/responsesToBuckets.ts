/*
 * Wraps responses that carry one flat list of videos in a single-row array, the shape that
 * `normalizeData` takes. Each row brings its own `bucketId`, which `normalizeData` prefers to
 * `exid` and to the type and name.
 */
import type { SectionResponse } from '../requests';
import type { ServiceBucket } from '../types';
import { ContentSection, EContentType, OriginalBucketType } from '../vocabulary';
import { contentKey } from './normalizeContent';

/** Ids of the rows built from non-row responses. */
export const FAVOURITES_BUCKET_ID = contentKey(EContentType.VOD, ContentSection.FAVOURITE);
/**
 * Differs from the favourites id in the section part, so the two rows do not overwrite each other
 * in the store.
 */
export const HISTORY_BUCKET_ID = contentKey(EContentType.VOD, ContentSection.HISTORY);

/**
 * Favourites are read from `content`, whereas history and playlists are read from `vods`.
 */
export function transformFavouritesToBuckets(response: SectionResponse): ServiceBucket[] {
  return [
    {
      bucketId: FAVOURITES_BUCKET_ID,
      contentList: response.content,
      exid: null,
      name: ContentSection.FAVOURITE,
      paging: response.paging,
      section: ContentSection.FAVOURITE,
      type: OriginalBucketType.VOD_VIDEO,
    },
  ];
}

export function transformHistoryToBuckets(response: SectionResponse): ServiceBucket[] {
  return [
    {
      bucketId: HISTORY_BUCKET_ID,
      contentList: response.vods,
      exid: null,
      name: ContentSection.HISTORY,
      paging: response.paging,
      section: ContentSection.HISTORY,
      type: OriginalBucketType.VOD_VIDEO,
    },
  ];
}

/**
 * The row id includes the playlist's id, so playlist 4 becomes `PLAYLIST.4`.
 */
export function transformPlaylistInfoToBuckets(playlist: SectionResponse): ServiceBucket[] {
  // If the list is absent, the response's paging is replaced by one that has ended. An empty list
  // still counts as present and keeps its paging.
  const { vods } = playlist;
  return [
    {
      bucketId: contentKey(EContentType.PLAYLIST, playlist.id ?? ''),
      contentList: vods ?? [],
      coverUrl: playlist.coverUrl,
      description: playlist.description,
      exid: null,
      id: playlist.id,
      metaFields: playlist.metaFields,
      name: playlist.title,
      paging: vods ? playlist.paging : { lastSeen: null, moreDataAvailable: false },
      section: ContentSection.PLAYLIST,
      smallCoverUrl: playlist.smallCoverUrl,
      socialSharingDetail: playlist.socialSharingDetail,
      tags: playlist.tags,
      title: playlist.title,
      type: OriginalBucketType.VOD_PLAYLIST,
    },
  ];
}
