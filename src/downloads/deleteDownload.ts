import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { dialog } from '#/platform/dialog';
import { DownloadManager } from './DownloadManager';

export function showConfirmDeleteDownloadAlert(onPress: () => void): void {
  dialog.alert({
    title: getLabel(LABELS.deleteDownloadAlertTitle),
    message: getLabel(LABELS.deleteDownloadAlertDescription),
    buttons: [
      { text: getLabel(LABELS.cancel), style: 'cancel' },
      { text: getLabel(LABELS.delete), style: 'destructive', onPress },
    ],
    cancelable: true,
  });
}

/** Deletes a download and shows the result in a toast. */
export async function deleteDownloadWithRedirect(id?: ContentId): Promise<void> {
  if (!id) return;
  const isDeleted = await DownloadManager.delete(id);
  const label = isDeleted
    ? LABELS.downloadDeleteSuccessMessage
    : LABELS.downloadDeleteFailedMessage;
  showToast({ message: getLabel(label) });
}
