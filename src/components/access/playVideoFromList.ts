import type { ContentId, WatchContext } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { getResumePositionFromWatchState } from '#/player/getResumePositionFromWatchState';
import { navigateToVideoIfHasAccess } from './navigateToVideoIfHasAccess';

export interface ListedVideo {
  videoId: ContentId;
  /** The list: what it is and its id. */
  type: string;
  id?: ContentId;
  bucketTitle?: string;
  itemIndex?: number;
  progress?: number;
  watchProgress?: number;
  watchStatus?: string;
}

/** How the player names the lists that it can go on in by itself. */
const LIST_FIELDS = new Map([
  ['season', 'seasonId'],
  ['playlist', 'playlistId'],
]);

/** Gives the handler that plays a video of a list from one screen. */
export function playVideoFromList(
  componentId: string | undefined,
  contentContext?: WatchContext[],
  skipInterstitial = true,
) {
  return (video: ListedVideo): void => {
    const { id, type, videoId, bucketTitle, itemIndex, watchStatus } = video;
    const listField = LIST_FIELDS.get(type.toLowerCase());
    const list = listField
      ? { [listField]: id }
      : { relatedVideoPayload: { id, type: type.toUpperCase() } };
    const progress = video.progress || video.watchProgress;
    const item = {
      ...list,
      bucketTitle,
      contentContext,
      id: videoId,
      type: EContentType.VOD,
      resumePosition: getResumePositionFromWatchState(progress, watchStatus),
    };
    void navigateToVideoIfHasAccess(componentId, item, {
      skipInterstitial,
      trackingPayload: { itemIndex },
    });
  };
}
