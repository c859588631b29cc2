import type { ServiceRequest } from './playerService';
import { type ResolvedVideo, resolveVideo, type VideoQuery } from './resolveVideo';

let prefetched: (VideoQuery & { video: Promise<ResolvedVideo> }) | undefined;

/** Starts resolving a stream that a player is about to load. Returns a function that discards it. */
export function prefetchVideo({ id, isLive }: Pick<VideoQuery, 'id' | 'isLive'>): () => void {
  const entry = { id, isLive, video: resolveVideo({ id, isLive }) };
  // The playback that takes it handles the failure.
  entry.video.catch(() => {});
  prefetched = entry;
  return () => {
    if (prefetched === entry) prefetched = undefined;
  };
}

/** Like `resolveVideo`, but uses a matching prefetch. Only once: a retry needs a fresh URL. */
export function takeVideo(
  query: VideoQuery,
  headers?: ServiceRequest['headers'],
): Promise<ResolvedVideo> {
  const entry = prefetched;
  const isMatch = entry?.id === query.id && entry.isLive === query.isLive;
  if (!isMatch || query.preferDownloaded || headers) return resolveVideo(query, headers);
  prefetched = undefined;
  return entry.video;
}
