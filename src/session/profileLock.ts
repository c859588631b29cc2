import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { store } from '#/base/store';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { DependencyManager } from '#/realm/DependencyManager';
import { ProfileStatus } from '#/realm/vocabulary';
import { getSessionUser } from './authentication/selectors';
import { deviceStore, readRecord } from './deviceStore';
import { SessionProfileTypes } from './types';

export const offersProfiles = (status: string | undefined): boolean =>
  status === ProfileStatus.ALL || status === ProfileStatus.ADULT_ONLY;

/**
 * Remembers whether a launch of this account needs the PIN; never rejects. Only the API can verify
 * the PIN: a stored hash of four digits would give them away, and would outlive a reset.
 */
export async function saveProfileLock(): Promise<void> {
  const state = store.getState();
  const { gue, sub } = getSessionUser(state) ?? {};
  if (!sub || gue) return;
  const isLocked =
    UserProfileSelector.getIsPinProtected(state) &&
    UserProfileSelector.getUserProfileList(state).length !== 1;
  try {
    await deviceStore().set(StorageKeys.PROFILE_LOCK, JSON.stringify({ [sub]: isLocked }));
  } catch (payload) {
    LoggerService.logError({ message: 'saveProfileLock', payload });
  }
}

/** Whether the session must not be resumed without the PIN, for a launch without a profile list. */
export async function isProfileLocked(): Promise<boolean> {
  const { gue, pro, sub } = getSessionUser(store.getState()) ?? {};
  if (!sub || gue || pro?.tp === SessionProfileTypes.CHILD) return false;
  const locks = await readRecord<boolean>(StorageKeys.PROFILE_LOCK).catch(() => undefined);
  // The realm comes second: without the API it is the built-in one, which may be outdated.
  return (
    locks?.[sub] ?? offersProfiles(DependencyManager.getRealmData()?.profileConfiguration?.status)
  );
}
