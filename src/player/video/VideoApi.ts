import { isUserChanged } from '#/base/logging/errors';
import { getContentEndpoint } from '#/content/contentKinds';
import { encodePathSegment, replaceApiVersion } from '#/content/endpoints';
import type { ContentId } from '#/content/types';
import { EContentType, isContentTypeLive } from '#/content/vocabulary';
import { http } from '#/realm/DependencyManager';
import type { PlaybackResponse } from './types';

interface PlaybackQuery {
  id: ContentId;
  /** A content type or a playback kind. */
  type?: string;
}

const ON_V3: unknown[] = [EContentType.VOD, EContentType.VOD_VIDEO];
/** Lets the user rewind a live event. */
const REWINDABLE = '&dvr=true';

async function fetchPlayback(url: string): Promise<PlaybackResponse> {
  const { parsedData } = await http().fetch<PlaybackResponse>(url);
  return parsedData;
}

async function findPlayerUrl({ id, type }: PlaybackQuery): Promise<string | undefined> {
  const path = `${getContentEndpoint(type, 'getPlaybackUrl')}/${encodePathSegment(id)}`;
  const base = ON_V3.includes(type) ? replaceApiVersion(http().baseUrl, 'v3') : '';
  const { parsedData } = await http().get<{ playerUrlCallback?: unknown }>(`${base}${path}`);
  const url = parsedData.playerUrlCallback;
  return typeof url === 'string' ? url : undefined;
}

export const VideoApi = {
  /**
   * Fetches the streams of a video or live event; null if there are none. The URL in a content
   * record is used only for videos: a live event's URL changes with each viewing.
   */
  async requestPlaybackInfo(query: PlaybackQuery, url?: string): Promise<PlaybackResponse | null> {
    const isLive = isContentTypeLive(query.type);
    if (url && !isLive) return fetchPlayback(url);
    const found = await findPlayerUrl(query);
    return found ? fetchPlayback(`${found}${isLive ? REWINDABLE : ''}`) : null;
  },

  /** Like `requestPlaybackInfo`, but a failed request counts as no streams, too. */
  async getPlaybackInfo(query: PlaybackQuery, url?: string): Promise<PlaybackResponse | null> {
    try {
      return await VideoApi.requestPlaybackInfo(query, url);
    } catch (error) {
      if (isUserChanged(error)) throw error;
      return null;
    }
  },
};
