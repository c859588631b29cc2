import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { device } from '#/platform/device';
import { protectedStore } from '#/platform/protectedStore';
import { updates } from '#/platform/updates';
import { AuthenticationManager } from './AuthenticationManager';
import { getViewer, toViewer } from './viewer';

/**
 * Restarts the app when another browser tab signs the user out, signs someone else in or switches
 * the profile. The tabs share the stored session, so this one would act for the new user.
 */
export async function restartOnUserChange(): Promise<void> {
  if (!device.isBrowser) return;
  protectedStore.onChangeElsewhere(key => {
    if (key !== StorageKeys.AUTH_TOKEN) return;
    restartIfUserChanged().catch(payload =>
      LoggerService.logError({ message: 'Session:restartOnUserChange', payload }),
    );
  });
  // It may have happened during the start-up.
  await restartIfUserChanged();
}

async function restartIfUserChanged(): Promise<void> {
  const { decodedAuthToken } = await AuthenticationManager.getTokens();
  if (toViewer(decodedAuthToken) !== getViewer()) await updates.restart();
}
