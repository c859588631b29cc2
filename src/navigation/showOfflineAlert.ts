import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { dialog } from '#/platform/dialog';

export function showOfflineAlert(): void {
  dialog.alert({
    title: getLabel(LABELS.offline),
    message: getLabel(LABELS.contentUnavailableOffline),
    buttons: [{ text: getLabel(LABELS.ok).toUpperCase() }],
  });
}
