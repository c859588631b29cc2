import { dispatch } from '#/base/store';
import { promisifyActionSheet } from '#/components/sheets/questions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { dialog } from '#/platform/dialog';
import { ActionSheetPinInput, type PinSheetParams } from './ActionSheetPinInput';

/** Rejects when the user closes the sheet and never resolves; attempts go through `apiCall`. */
export const askForPin = (props: PinSheetParams): Promise<never> =>
  promisifyActionSheet<never>(ActionSheetPinInput, props);

/** Offers a PIN reset by email; the PIN sheet stays open underneath. */
export function offerPinReset(createRequest: () => Parameters<typeof dispatch>[0]): void {
  const reset = () => {
    dispatch(createRequest());
    showToast({ message: getLabel(LABELS.pinResetEmailSent) });
  };
  dialog.alert({
    title: getLabel(LABELS.forgotYourPin),
    message: getLabel(LABELS.forgotYourPinDescription),
    buttons: [
      { text: getLabel(LABELS.ok), onPress: reset },
      { text: getLabel(LABELS.cancel), style: 'cancel' },
    ],
  });
}
