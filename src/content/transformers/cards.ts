/*
 * Derives what cards and section rows display from stored items and playlists. The results are new
 * objects or numbers, so the stored inputs are not changed.
 */
import { getVideoPlaybackState } from '../contentKinds';
import type { ContentId, ContentItem } from '../types';
import {
  isContentEPG,
  isContentSectionLink,
  isContentVod,
  isPlaylist,
  VideoStates,
} from '../vocabulary';

/** An item plus the derived fields that its card displays. */
export function transformBucketToVideoInfo(
  record: ContentItem,
): ContentItem & { state: VideoStates; posterUrl: string } {
  const state = getVideoPlaybackState(record);
  const hasPoster = !isContentSectionLink(record) && !isContentEPG(record);
  const info = { ...record, state, posterUrl: (hasPoster && record.posterUrl) || '' };
  // Writes to the copy, not to `record`. Progress that is missing or null becomes 0, while a
  // locked video gets no default and may lack the field.
  if (isContentVod(record) && state !== VideoStates.LOCKED) info.watchProgress ??= 0;
  return info;
}

export interface PlaylistSummary {
  description: string;
  id?: ContentId;
  title?: string;
  coverUrl?: string;
  count?: number;
}

export function transformBucketToPlaylistInfo(playlist: {
  id?: ContentId;
  title?: string;
  description?: string;
  smallCoverUrl?: string;
  videosCount?: number;
  vodCount?: number;
}): PlaylistSummary {
  // `videosCount` wins even when it is 0, because `??` falls through to `vodCount` only on null or
  // undefined.
  return {
    description: playlist.description ?? '',
    id: playlist.id,
    title: playlist.title,
    coverUrl: playlist.smallCoverUrl,
    count: playlist.videosCount ?? playlist.vodCount,
  };
}

/** The average height of a section's rows. */
export function calculateTranslateYDistance(
  buckets: { type?: string }[],
  rowHeight: number,
  playlistRowHeight: number,
): number {
  const playlists = buckets.filter(isPlaylist).length;
  const others = buckets.length - playlists;
  // Needs at least one bucket, as it divides by their number.
  return (playlists * playlistRowHeight + others * rowHeight) / buckets.length;
}
