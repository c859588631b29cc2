import type { ContentId } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { dialog } from '#/platform/dialog';
import { DownloadManager } from './DownloadManager';

function confirmDeletion(title: string, message: string, onPress: () => void): void {
  dialog.alert({
    title: getLabel(title),
    message: getLabel(message),
    buttons: [
      { text: getLabel(LABELS.cancel), style: 'cancel' },
      { text: getLabel(LABELS.delete), style: 'destructive', onPress },
    ],
    cancelable: true,
  });
}

export function showConfirmDeleteDownloadAlert(onPress: () => void): void {
  confirmDeletion(LABELS.deleteDownloadAlertTitle, LABELS.deleteDownloadAlertDescription, onPress);
}

export function showConfirmBulkDeleteDownloadAlert(onPress: () => void): void {
  confirmDeletion(
    LABELS.bulkDeleteDownloadsAlertTitle,
    LABELS.bulkDeleteDownloadsAlertDescription,
    onPress,
  );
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

/** The confirmation and the deletion, bound to one download. */
export function useConfirmDeleteDownloadAlert(id?: ContentId) {
  return {
    deleteDownloadWithRedirect: () => void deleteDownloadWithRedirect(id),
    showConfirmDeleteDownloadAlert,
  };
}
