import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { PlayButtonEvents, VideoEvents } from '#/analytics/events';
import type { ContentId } from '#/content/types';
import { EContentType } from '#/content/vocabulary';
import { DownloadManager } from '#/downloads/DownloadManager';

/** The user has already been notified of the failure. */
const ignore = () => undefined;

export function startDownload(id: ContentId): Promise<void> {
  return DownloadManager.download({ id }).catch(ignore);
}

export function retryDownload(id: ContentId): void {
  AnalyticsManager.track(VideoEvents.DOWNLOAD_PRESSED, { videoId: id });
  void startDownload(id);
}

export function pauseDownload(id: ContentId): void {
  AnalyticsManager.track(VideoEvents.DOWNLOAD_PAUSE, { videoId: id });
  DownloadManager.pause(id).catch(ignore);
}

export function resumeDownload(id: ContentId): void {
  AnalyticsManager.track(VideoEvents.DOWNLOAD_RESUME, { videoId: id });
  DownloadManager.resume(id).catch(ignore);
}

export function trackPlayDownload(id: ContentId): void {
  AnalyticsManager.track(PlayButtonEvents.PLAY_FROM_BEGINNING_BUTTON, {
    id,
    type: EContentType.VOD,
  });
}
