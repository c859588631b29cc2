import type { ContentItem } from '#/content/types';
import type { VideoResolvableSource } from '../config/types';
import { getUpNext } from '../upNext/api';
import { RNWatchContextType } from '../view/vocabulary';
import type { PlayerState } from './PlayerState';

const NONE = { preceding: [], following: [] };

/** The previous and next videos in the list that a video was opened from, or in its season. */
export async function findNeighbours(
  source: VideoResolvableSource,
  record: ContentItem,
): Promise<Pick<PlayerState, 'preceding' | 'following'>> {
  const { id: videoId, isLive, watchContext } = source;
  if (isLive || !(watchContext || record.episodeInformation)) return NONE;
  const { id, ownerExternalId, type } = watchContext ?? {};
  try {
    const { followingVods, precedingVods, watchOrder } = await getUpNext({
      videoId,
      playlistId: type === RNWatchContextType.PLAYLIST ? id : undefined,
      watchlistId: type === RNWatchContextType.WATCHLIST ? id : undefined,
      watchlistOwnerId: ownerExternalId,
    });
    return {
      preceding: watchOrder?.preceding ?? precedingVods ?? [],
      following: watchOrder?.following ?? followingVods ?? [],
    };
  } catch {
    // Playback doesn't depend on them.
    return NONE;
  }
}
