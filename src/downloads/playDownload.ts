import { EContentType } from '#/content/vocabulary';
import { NavigationState } from '#/navigation/NavigationState';
import { navigateToVideo } from '#/navigation/navigateToVideo';
import { DownloadManager } from './DownloadManager';
import { getSeasonKey } from './transformers';
import type { DownloadRecord } from './types';

/** Downloads skip the access check, which needs the network. */
export function playDownload(
  download: Pick<DownloadRecord, 'id' | 'extraData'>,
  componentId = NavigationState.componentId,
): void {
  navigateToVideo(componentId, {
    id: download.id,
    type: EContentType.VOD,
    shouldPlayOffline: true,
    isTrailer: false,
    selectedDownloadGroup: DownloadManager.isGroupingEnabled() ? getSeasonKey(download) : undefined,
  });
}
