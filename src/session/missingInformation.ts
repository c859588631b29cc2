import { StorageKeys } from '#/base/StorageKeys';
import { decodeUser } from './decode';
import { deviceStore, readRecord } from './deviceStore';
import type { MissingInformationStatus } from './vocabulary';

/** Notes whether a user still owes information; without a status or a token nothing changes. */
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

/** External user id to that user's status. */
export function getMissingInfoMap(): Promise<Record<string, MissingInformationStatus>> {
  return readRecord(StorageKeys.MISSING_INFORMATION_STATUS_DATA);
}

export function clearMissingInformationData(): Promise<void> {
  return deviceStore().remove(StorageKeys.MISSING_INFORMATION_STATUS_DATA);
}
