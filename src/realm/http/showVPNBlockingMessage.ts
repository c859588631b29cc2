import { LogoutEvents } from '#/analytics/events';
import { lateImports } from '#/base/lateImports';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { uppercase } from '#/labels/uppercase';
import { Screens } from '#/navigation/Screens';
import { dialog } from '#/platform/dialog';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { session } from '#/session/session';
import { DependencyManager } from '../DependencyManager';

let isShown = false;

/** On other screens the alert would interrupt what the user is watching. */
function isInterruptible(): boolean {
  const { componentId, componentName } = lateImports.NavigationState;
  return (
    componentName === Screens.LOGIN ||
    (componentId !== undefined && lateImports.NavigationState.isBottomTabComponentId(componentId))
  );
}

async function signOut(): Promise<void> {
  try {
    await session.logout(LogoutEvents.TOKEN_INVALIDATED);
  } finally {
    isShown = false;
  }
}

/** Tells a signed-in user that the service can't be used over a VPN, and signs them out. */
export async function showVPNBlockingMessage(): Promise<void> {
  if (DependencyManager.getInstance()?.realmService.dataRaw?.vpnAllowed) return;
  if (!isInterruptible()) return;
  const { isGuest, isLoggedIn } = await AuthenticationManager.getState();
  if (isGuest || !isLoggedIn || isShown) return;
  isShown = true;
  dialog.alert({
    title: '',
    message: getLabel(LABELS.vpnErrorMessage),
    cancelable: false,
    buttons: [{ text: uppercase(getLabel(LABELS.ok)), onPress: signOut }],
  });
}
