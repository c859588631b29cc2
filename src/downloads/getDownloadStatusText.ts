import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { DownloadStates } from './types';

/** How far a download is, in words; a finished one needs none. */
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
