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

async function fetchPlayerUrl({ id, type }: PlaybackQuery): Promise<string> {
  const path = `${getContentEndpoint(type, 'getPlaybackUrl')}/${encodePathSegment(id)}`;
  const base = ON_V3.includes(type) ? replaceApiVersion(http().baseUrl, 'v3') : '';
  const { parsedData } = await http().get<{ playerUrlCallback?: unknown }>(`${base}${path}`);
  const url = parsedData.playerUrlCallback;
  if (!url || typeof url !== 'string') throw new Error('The response has no playback URL');
  return url;
}

export const VideoApi = {
  /**
   * Fetches the streams of a video or live event; null if none are available. The URL in a content
   * record is used only for videos: a live event's URL changes with each viewing.
   */
  async getPlaybackInfo(query: PlaybackQuery, url?: string): Promise<PlaybackResponse | null> {
    const isLive = isContentTypeLive(query.type);
    try {
      if (url && !isLive) return await fetchPlayback(url);
      return await fetchPlayback(`${await fetchPlayerUrl(query)}${isLive ? REWINDABLE : ''}`);
    } catch (error) {
      if (isUserChanged(error)) throw error;
      return null;
    }
  },
};
