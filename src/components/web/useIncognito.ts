import { useEffect, useState } from 'react';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { store } from '#/base/store';
import { getSessionUser } from '#/session/authentication/selectors';
import { deviceStore } from '#/session/deviceStore';
import { getAccountId } from '#/session/viewer';

/** The first member to open such a page keeps its data. A guest may sign in later, and keeps theirs. */
async function ownsWebData(): Promise<boolean> {
  const account = getAccountId(getSessionUser(store.getState()));
  const owner = await deviceStore().get(StorageKeys.WEB_DATA_OWNER);
  if (!owner && account) await deviceStore().set(StorageKeys.WEB_DATA_OWNER, account);
  return !owner || owner === account;
}

/**
 * Whether a page has to open without the app's cookies and web storage; undefined until that is known.
 * They may hold a sign-in to the page, and no API deletes them all, so they serve one account only.
 * Android separates just the cookies.
 */
export function useIncognito(isRequested = false): boolean | undefined {
  const [isForeign, setIsForeign] = useState<boolean>();
  useEffect(() => {
    if (isRequested) return;
    let isMounted = true;
    ownsWebData()
      .catch(payload => {
        LoggerService.logError({ message: 'useIncognito', payload });
        return false;
      })
      .then(isOwner => isMounted && setIsForeign(!isOwner));
    return () => {
      isMounted = false;
    };
  }, [isRequested]);
  return isRequested || isForeign;
}
