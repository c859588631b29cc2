import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import { sanitizeContent } from '#/content/sanitizeContent';
import { withoutNulls } from '#/content/withoutNulls';
import { http } from '#/realm/DependencyManager';
import type { UpNextRequest, UpNextResponse } from './types';

const DEFAULT_SIZE = 5;

/** Prefers adjacent videos from the collection that the video was opened from. */
function getPath(request: UpNextRequest): { version: string; path: string } {
  const { playlistId, watchlistId, watchlistOwnerId } = request;
  const videoId = encodePathSegment(request.videoId);
  if (playlistId) {
    return {
      version: 'v4',
      path: `/playlist/${encodePathSegment(playlistId)}/adjacentTo/${videoId}`,
    };
  }
  if (watchlistId && watchlistOwnerId) {
    const watchlist = `${encodePathSegment(watchlistOwnerId)}/${encodePathSegment(watchlistId)}`;
    return { version: 'v3', path: `/user/watchlist/${watchlist}/adjacentTo/${videoId}` };
  }
  return { version: 'v4', path: `/vod/${videoId}/adjacent` };
}

/** Fetches the videos before and after the given one. */
export async function getUpNext(request: UpNextRequest): Promise<UpNextResponse> {
  const { version, path } = getPath(request);
  const { parsedData } = await http().get<UpNextResponse>(
    `${replaceApiVersion(http().baseUrl, version)}${path}`,
    { queryParams: { size: String(request.size ?? DEFAULT_SIZE) } },
  );
  return sanitizeContent(withoutNulls(parsedData));
}
