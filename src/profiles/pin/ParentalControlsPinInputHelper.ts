import { LoggerService } from '#/base/logging/LoggerService';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, store } from '#/base/store';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { AccountActions } from '#/profiles/account/actions';
import { ParentalControlStatus } from '#/profiles/account/types';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import type { SessionTokens } from '#/session/types';
import type { PinAttempt } from './ActionSheetPinInput';
import { askForPin, offerPinReset, rejectPin } from './askForPin';

/** The new token has different permissions, so the app is reinitialised with it. */
async function restart(tokens: SessionTokens): Promise<void> {
  await AuthenticationManager.updateTokens(tokens);
  await dispatch(
    AppActions.reinit({
      shouldShowUserProfilesSelector: false,
      shouldUpdateLanguageAlignment: false,
    }),
  );
  dispatch(AccountActions.fetchAccountInformationRequest());
}

function update(
  status: ParentalControlStatus,
  { pin = '', dismiss, onError }: Partial<PinAttempt>,
): void {
  const callback = (succeeded: boolean, tokens: SessionTokens, error?: unknown) => {
    if (!succeeded) {
      // A stored PIN is sent without a sheet.
      if (onError) rejectPin(error, onError);
      return;
    }
    dismiss?.();
    restart(tokens).catch(payload =>
      LoggerService.logError({ message: 'ParentalControls:restart', payload }),
    );
  };
  dispatch(AccountActions.updateParentalControlRequest({ pin, status, callback }));
}

/**
 * Toggles the account's parental control using its PIN. Both methods reject when the PIN sheet is
 * closed.
 */
export const ParentalControlsPinInputHelper = {
  async enable(): Promise<void> {
    await askForPin({
      title: getLabel(LABELS.enablePinProtection),
      actionButtonText: getLabel(LABELS.enable),
      apiCall: attempt => update(ParentalControlStatus.RESTRICTED, attempt),
    });
  },

  async disable(): Promise<void> {
    const { pin } = UserProfileSelector.getState(store.getState());
    if (pin) {
      update(ParentalControlStatus.NON_RESTRICTED, { pin });
      return;
    }
    await askForPin({
      title: getLabel(LABELS.disablePinProtection),
      actionButtonText: getLabel(LABELS.disable),
      apiCall: attempt => update(ParentalControlStatus.NON_RESTRICTED, attempt),
      onForgottenPinPress: () => offerPinReset(AccountActions.parentalControlForgottenPinRequest),
    });
  },
};
