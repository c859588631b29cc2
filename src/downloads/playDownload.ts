import { EContentType } from '#/content/vocabulary';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo, type VideoRequest } from '#/navigation/navigateToVideo';
import { DownloadManager } from './DownloadManager';
import { getSeasonKey } from './transformers';
import type { DownloadRecord } from './types';

type Start = Pick<VideoRequest, 'resumePosition' | 'watchProgress'>;

/**
 * Downloads skip the access check, which needs the network. Without a `start`, a copy that was played
 * before continues at its own position.
 */
export function playDownload(
  download: Pick<DownloadRecord, 'id' | 'extraData' | 'position' | 'watchProgress'>,
  componentId = NavigationState.componentId,
  start: Start = { watchProgress: download.position ? undefined : download.watchProgress },
): void {
  navigateToVideo(componentId, {
    id: download.id,
    type: EContentType.VOD,
    shouldPlayOffline: true,
    isTrailer: false,
    resumePosition: start.resumePosition,
    watchProgress: start.watchProgress,
    selectedDownloadGroup: DownloadManager.isGroupingEnabled() ? getSeasonKey(download) : undefined,
  });
}
