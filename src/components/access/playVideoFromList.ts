import { getResumePositionFromWatchState } from '#/content/getResumePositionFromWatchState';
import type { ContentId, WatchContext } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { navigateToVideoIfHasAccess } from './navigateToVideoIfHasAccess';

interface ListedVideo {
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

/** The lists in which the player finds the next video by itself. */
const PLAYED_THROUGH = ['season', 'playlist'];

/** Gives the handler that plays a video of a list from one screen. */
export function playVideoFromList(
  componentId: string | undefined,
  contentContext?: WatchContext[],
  skipInterstitial = true,
) {
  return (video: ListedVideo): void => {
    const { id, type, videoId, bucketTitle, itemIndex, watchStatus } = video;
    const kind = type.toLowerCase();
    const related = { relatedVideoPayload: { id, type: type.toUpperCase() } };
    const progress = video.progress || video.watchProgress;
    const item = {
      [`${kind}Id`]: id,
      ...(!PLAYED_THROUGH.includes(kind) && related),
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
