import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { LoggerService } from '#/base/logging/LoggerService';
import { dispatch } from '#/base/store';
import { getErrorLabel } from '#/labels/getErrorLabel';
import type { LabelTokens } from '#/labels/getFormattedLabel';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageThunks } from '#/labels/language/thunks';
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

/** An unknown connection counts as none. */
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

/** An alert with one button; without a connection it says that instead. */
export async function callAlert({
  title = '',
  description = getLabel(LABELS.sorrySomethingWentWrong),
  button = getLabel(LABELS.ok),
  onPress,
}: AlertRequest = {}): Promise<void> {
  const message = (await isConnected()) ? description : getLabel(LABELS.unfortunatelyYouAreOffline);
  dialog.alert({ title, message, buttons: [{ text: button, onPress }] });
}

/** Shows a failure in the words that its context has for it, and gives that text. */
export function callErrorAlert(
  payload: unknown,
  context: ErrorContext,
  tokens: LabelTokens = {},
): string {
  const label = getErrorLabel(payload, context);
  if (label === LABELS.sorrySomethingWentWrong) {
    LoggerService.logError({ message: `ErrorAlert:${label} in '${context}' context`, payload });
  }
  const description = getLabel(label, { ...(Object(payload) as LabelTokens), ...tokens });
  callAlert({ description }).catch(logFailure('callErrorAlert'));
  return description;
}

/** Asks before something is done; the other answer is to leave it. */
export function callConfirmAlert(button: DialogButton, title = '', message = ''): void {
  const cancel: DialogButton = { text: getLabel(LABELS.cancel), style: 'cancel' };
  dialog.alert({ title, message, buttons: [button, cancel] });
}

/** A new language builds the whole application anew, so it is asked for twice. */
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

/** Shows the way to the settings in which the user can take back a refusal. */
export function callChangePermissionAlert(title: string): void {
  const openSettings = () => {
    links.openSettings().catch(logFailure('callChangePermissionAlert'));
  };
  dialog.alert({
    title,
    message: getLabel(LABELS.goToSettingsToChangePermission),
    buttons: [
      { text: getLabel(LABELS.ok).toUpperCase(), onPress: openSettings },
      { text: getLabel(LABELS.cancel), style: 'cancel' },
    ],
  });
}
