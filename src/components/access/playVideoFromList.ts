import { getResumePositionFromWatchState } from '#/content/getResumePositionFromWatchState';
import type { ContentId, WatchContext } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { navigateToVideoIfHasAccess } from './navigateToVideoIfHasAccess';

interface ListedVideo {
  videoId: ContentId;
  /** The list's type and id. */
  type: string;
  id?: ContentId;
  bucketTitle?: string;
  itemIndex?: number;
  progress?: number;
  watchProgress?: number;
  watchStatus?: string;
}

/** List types for which the player finds the next video itself. */
const AUTO_ADVANCE_LIST_TYPES = ['season', 'playlist'];

/** Creates a screen's handler for playing a video from a list. */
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
      ...(!AUTO_ADVANCE_LIST_TYPES.includes(kind) && related),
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
