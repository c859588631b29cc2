import { StorageKeys } from '#/base/StorageKeys';
import { deviceStore, readRecord } from './deviceStore';

/** Whether an account has signed in on this device before. */
export async function isKnownAccount(identifier: string | undefined): Promise<boolean> {
  if (!identifier) return false;
  return Object.hasOwn(await readKnownAccounts(), identifier);
}

export async function rememberAccount(identifier: string): Promise<void> {
  const accounts = await readKnownAccounts();
  if (Object.hasOwn(accounts, identifier)) return;
  await deviceStore().set(
    StorageKeys.AUTHENTICATED_ACCOUNTS,
    JSON.stringify({ ...accounts, [identifier]: true }),
  );
}

/** All of them, because the deleted one may have signed in with any of its identifiers. */
export function forgetKnownAccounts(): Promise<void> {
  return deviceStore().remove(StorageKeys.AUTHENTICATED_ACCOUNTS);
}

function readKnownAccounts(): Promise<Record<string, boolean>> {
  return readRecord(StorageKeys.AUTHENTICATED_ACCOUNTS);
}
