import { getContentEndpoint } from '#/content/contentKinds';
import { pathPiece, replaceApiVersion } from '#/content/endpoints';
import type { ContentId } from '#/content/types';
import { EContentType, isContentTypeLive } from '#/content/vocabulary';
import { http } from '#/realm/DependencyManager';
import type { PlaybackResponse } from './types';

interface PlaybackQuery {
  id: ContentId;
  /** A content type, or the kind as which the player treats it. */
  type?: string;
}

const ON_V3: unknown[] = [EContentType.VOD, EContentType.VOD_VIDEO];
/** Lets the viewer go back in a live event. */
const REWINDABLE = '&dvr=true';

async function fetchPlayback(address: string): Promise<PlaybackResponse> {
  const { parsedData } = await http().fetch<PlaybackResponse>(address);
  return parsedData;
}

async function fetchPlayerAddress({ id, type }: PlaybackQuery): Promise<string> {
  const path = `${getContentEndpoint(type, 'getPlaybackUrl')}/${pathPiece(id)}`;
  const base = ON_V3.includes(type) ? replaceApiVersion(http().baseUrl, 'v3') : '';
  const { parsedData } = await http().get<{ playerUrlCallback: string }>(`${base}${path}`);
  return parsedData.playerUrlCallback;
}

export const VideoApi = {
  /**
   * Finds the streams of a video or live event; null when there are none to be had. The address in a
   * content record serves only videos: that of a live event changes with each viewing.
   */
  async getPlaybackInfo(query: PlaybackQuery, address?: string): Promise<PlaybackResponse | null> {
    const isLive = isContentTypeLive(query.type);
    try {
      if (address && !isLive) return await fetchPlayback(address);
      return await fetchPlayback(`${await fetchPlayerAddress(query)}${isLive ? REWINDABLE : ''}`);
    } catch {
      return null;
    }
  },
};
