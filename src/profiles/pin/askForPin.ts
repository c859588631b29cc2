import { isRefused } from '#/base/logging/errors';
import { type AppAction, dispatch } from '#/base/store';
import { callAlert, callErrorAlert } from '#/components/alerts/alerts';
import { promisifyActionSheet } from '#/components/sheets/questions';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { showToast } from '#/navigation/overlays';
import { dialog } from '#/platform/dialog';
import type { PinResetRequest } from '#/profiles/account/types';
import { ActionSheetPinInput, type PinSheetParams } from './ActionSheetPinInput';

/** Rejects when the user closes the sheet and never resolves; attempts go through `apiCall`. */
export const askForPin = (props: PinSheetParams): Promise<never> =>
  promisifyActionSheet<never>(ActionSheetPinInput, props);

/** Marks the entered PIN as wrong, unless the connection or the server failed to check it. */
export function rejectPin(error: unknown, onError: () => void): void {
  if (error === undefined || isRefused(error)) onError();
  else callErrorAlert(error, 'userProfiles');
}

/** Offers a PIN reset by email; the PIN sheet stays open underneath. */
export function offerPinReset(createRequest: (request: PinResetRequest) => AppAction): void {
  const callback = (succeeded: boolean) => {
    if (succeeded) showToast({ message: getLabel(LABELS.pinResetEmailSent) });
    else void callAlert();
  };
  const reset = () => dispatch(createRequest({ callback }));
  dialog.alert({
    title: getLabel(LABELS.forgotYourPin),
    message: getLabel(LABELS.forgotYourPinDescription),
    buttons: [
      { text: getLabel(LABELS.ok), onPress: reset },
      { text: getLabel(LABELS.cancel), style: 'cancel' },
    ],
  });
}
