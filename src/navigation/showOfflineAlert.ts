import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { dialog } from '#/platform/dialog';

export function showOfflineAlert(): void {
  dialog.alert({
    title: getLabel(LABELS.offline),
    message: getLabel(LABELS.contentUnavailableOffline),
    buttons: [{ text: uppercase(getLabel(LABELS.ok)) }],
  });
}
