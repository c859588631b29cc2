import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { settings } from '#/platform/settings';
import type { PinAttempt } from '#/profiles/pin/ActionSheetPinInput';
import { askForPin } from '#/profiles/pin/askForPin';

/**
 * Prompts for the tester code. Each sheet allows one attempt, and closing it counts as a failure.
 */
export function enableQaPin(onSuccess: () => void, onFailure: () => void): void {
  const compare = ({ pin, dismiss }: PinAttempt) => {
    if (pin === settings.testerCode) onSuccess();
    else onFailure();
    dismiss();
  };
  askForPin({
    title: 'Enable QA Mode',
    actionButtonText: getLabel(LABELS.enable),
    pinLength: settings.testerCode.length,
    apiCall: compare,
  }).catch(onFailure);
}
