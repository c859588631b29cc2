import { StorageKeys } from '#/base/StorageKeys';
import { decodeUser } from './decode';
import { deviceStore, readRecord } from './deviceStore';
import type { MissingInformationStatus } from './vocabulary';

/** Stores a user's missing-information status; a no-op without a status or token. */
export async function setMissingInfoData(
  status: MissingInformationStatus | undefined,
  authorisationToken: string | null | undefined,
): Promise<void> {
  if (!status || !authorisationToken) return;
  const { sub } = decodeUser(authorisationToken);
  if (!sub) return;
  const statuses = { ...(await getMissingInfoMap()), [sub]: status };
  await deviceStore().set(StorageKeys.MISSING_INFORMATION_STATUS_DATA, JSON.stringify(statuses));
}

/** Statuses by external user id. */
export function getMissingInfoMap(): Promise<Record<string, MissingInformationStatus>> {
  return readRecord(StorageKeys.MISSING_INFORMATION_STATUS_DATA);
}

export function clearMissingInformationData(): Promise<void> {
  return deviceStore().remove(StorageKeys.MISSING_INFORMATION_STATUS_DATA);
}
