import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PlayButtonEvents, VideoEvents } from '#/analytics/events';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { DownloadManager } from '#/downloads/DownloadManager';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import type { SheetDownload } from './types';

/** The user has already been notified of the failure. */
const ignore = () => undefined;

export function startDownload(id: ContentId): void {
  DownloadManager.download({ id }).catch(ignore);
}

export function retryDownload(id: ContentId): void {
  AnalyticsManager.track(VideoEvents.DOWNLOAD_PRESSED, { videoId: id });
  startDownload(id);
}

export function pauseDownload(id: ContentId): void {
  AnalyticsManager.track(VideoEvents.DOWNLOAD_PAUSE, { videoId: id });
  DownloadManager.pause(id).catch(ignore);
}

export function resumeDownload(id: ContentId): void {
  AnalyticsManager.track(VideoEvents.DOWNLOAD_RESUME, { videoId: id });
  DownloadManager.resume(id).catch(ignore);
}

/** Downloads skip the access check, which needs the network. */
export function playDownload({ id, extraData }: SheetDownload): void {
  navigateToVideo(NavigationState.componentId, {
    id,
    type: EContentType.VOD,
    shouldPlayOffline: true,
    isTrailer: false,
    selectedDownloadGroup: DownloadManager.isGroupingEnabled()
      ? extraData?.episodeInformation?.season
      : undefined,
  });
}

export function trackPlayDownload(id: ContentId): void {
  AnalyticsManager.track(PlayButtonEvents.PLAY_FROM_BEGINNING_BUTTON, {
    id,
    type: EContentType.VOD,
  });
}
