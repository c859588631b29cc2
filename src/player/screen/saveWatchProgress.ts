import { dispatch, store } from '#/base/store';
import { HeartbeatActions } from '#/content/heartbeats/actions';
import type { ContentItem } from '#/content/types';
import { EContentType, isContentLive } from '#/content/vocabulary';
import { DownloadManager } from '#/downloads/DownloadManager';
import { DownloadSelectors } from '#/downloads/selectors';
import type { DownloadRecord } from '#/downloads/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { UpNextSelectors } from '../upNext/selectors';
import type { VideoController } from './VideoController';

const toVideo = ({ id, type, title, thumbnailUrl, duration }: DownloadRecord): ContentItem => ({
  id,
  type: type ?? EContentType.VOD,
  title,
  thumbnailUrl,
  duration,
});

/** The playing video's record; when offline, that of its download. */
function getVideo({ props, isDownloadPlayed, video }: VideoController): ContentItem | undefined {
  const { downloadedContent, isOffline } = props;
  if (isOffline && isDownloadPlayed && downloadedContent) return toVideo(downloadedContent);
  return video?.id !== undefined && !isContentLive(video) ? (video as ContentItem) : undefined;
}

/** Saves watch progress so that lists can show it and resume from it. */
export function saveWatchProgress(screen: VideoController): void {
  const { props, playback } = screen;
  if (!playback || props.isTrailer) return;
  playback.positionEvents.flush();
  const { position, sessionId } = playback;
  const video = getVideo(screen);
  // Don't save the previous video's position as progress of the video the player just switched to.
  if (!position?.seconds || !video || position.videoId !== String(video.id)) return;

  // A copy of a streamed video continues at the same position when the device is offline.
  if (DownloadSelectors.makeGetItemById()(store.getState(), video.id)) {
    void DownloadManager.updateWatchProgress(video.id, position.seconds);
  }
  const watchContext = props.request?.contentContext;
  const { followingVods } = UpNextSelectors.getUpNextData(store.getState(), sessionId);
  dispatch(
    HeartbeatActions.update({
      beacon: { progress: position.seconds, watchContext },
      followingVod: watchContext?.length ? followingVods[0] : undefined,
      video,
      vodResumableCriteria: DependencyManager.getRealmData()?.vodResumableCriteria,
    }),
  );
}
