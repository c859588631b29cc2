import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { DownloadStates } from './types';

/** Status text for a download; empty once it has finished. */
export function getDownloadStatusText(downloadState?: DownloadStates, progress = 0): string {
  switch (downloadState) {
    case DownloadStates.NOT_DOWNLOADED:
      return getLabel(LABELS.downloadNotAvailable);
    case DownloadStates.DOWNLOADING:
      return progress
        ? getLabel(LABELS.downloadPercentage, { percent: String(Math.floor(progress * 100)) })
        : getLabel(LABELS.downloading);
    case DownloadStates.ERROR:
      return getLabel(LABELS.downloadFailed);
    case DownloadStates.PAUSED:
      return getLabel(LABELS.downloadPaused);
    default:
      return '';
  }
}
