import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { isUserChanged } from '#/base/logging/errors';
import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch } from '#/base/store';
import { getErrorLabel } from '#/labels/getErrorLabel';
import type { LabelTokens } from '#/labels/getFormattedLabel';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageThunks } from '#/labels/language/thunks';
import { uppercase } from '#/labels/uppercase';
import { dialog } from '#/platform/dialog';
import type { DialogButton } from '#/platform/dialog/types';
import { links } from '#/platform/links';
import { reachability } from '#/platform/reachability';

interface AlertRequest {
  title?: string;
  description?: string;
  button?: string;
  onPress?: () => void;
}

/** An unknown connection state counts as offline. */
async function isConnected(): Promise<boolean> {
  try {
    return (await reachability.fetch()).isConnected === true;
  } catch {
    return false;
  }
}

function logFailure(message: string) {
  return (payload: unknown) => LoggerService.logError({ message, payload });
}

/** Shows a one-button alert; while offline, the offline message replaces the description. */
export async function callAlert({
  title = '',
  description = getLabel(LABELS.sorrySomethingWentWrong),
  button = getLabel(LABELS.ok),
  onPress,
}: AlertRequest = {}): Promise<void> {
  const message = (await isConnected()) ? description : getLabel(LABELS.unfortunatelyYouAreOffline);
  dialog.alert({ title, message, buttons: [{ text: button, onPress }] });
}

/** Shows the error's message for the given context, and returns that message. */
export function callErrorAlert(
  payload: unknown,
  context: ErrorContext,
  tokens: LabelTokens = {},
): string {
  if (isUserChanged(payload)) return '';
  const label = getErrorLabel(payload, context);
  if (label === LABELS.sorrySomethingWentWrong) {
    LoggerService.logError({ message: `ErrorAlert:${label} in '${context}' context`, payload });
  }
  const description = getLabel(label, { ...(Object(payload) as LabelTokens), ...tokens });
  callAlert({ description }).catch(logFailure('callErrorAlert'));
  return description;
}

/** Shows a confirmation alert with a Cancel button. */
export function callConfirmAlert(button: DialogButton, title = '', message = ''): void {
  const cancel: DialogButton = { text: getLabel(LABELS.cancel), style: 'cancel' };
  dialog.alert({ title, message, buttons: [button, cancel] });
}

/** Changing the language restarts the whole app, so it needs confirmation. */
export function callConfirmLanguageChangeAlert(locale: string, beforeChange?: () => void): void {
  const change = () => {
    beforeChange?.();
    const languageSwitch = {
      locale,
      shouldFetchMenu: true,
      shouldFetchTranslations: true,
      shouldUpdatePreferences: true,
    };
    dispatch(LanguageThunks.updateAppLanguage(languageSwitch)).catch(
      logFailure('callConfirmLanguageChangeAlert'),
    );
  };
  dialog.alert({
    title: getLabel(LABELS.confirmLanguageSelection),
    message: getLabel(LABELS.confirmEffectRestart),
    buttons: [
      { text: getLabel(LABELS.yes), onPress: change },
      { text: getLabel(LABELS.no), style: 'cancel' },
    ],
  });
}

/** Offers to open the system settings, where the user can grant a blocked permission. */
export function callChangePermissionAlert(title: string): void {
  const openSettings = () => {
    links.openSettings().catch(logFailure('callChangePermissionAlert'));
  };
  dialog.alert({
    title,
    message: getLabel(LABELS.goToSettingsToChangePermission),
    buttons: [
      { text: uppercase(getLabel(LABELS.ok)), onPress: openSettings },
      { text: getLabel(LABELS.cancel), style: 'cancel' },
    ],
  });
}
