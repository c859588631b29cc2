import { StorageKeys } from '#/base/StorageKeys';
import { store } from '#/base/store';
import { device } from '#/platform/device';
import { keyValueStore } from '#/platform/keyValueStore';
import { updates } from '#/platform/updates';

/** Maximum duration of a start. */
const RECENT = 60_000;

/** Hermes keeps the time zone that it started with, so all times would be wrong after a flight. */
export async function restartInNewTimezone(): Promise<void> {
  if (!device.hasNewTimezone() || store.getState().video.currentVideo) return;
  await keyValueStore.set(StorageKeys.TIMEZONE_RESTART, String(Date.now()));
  await updates.restart();
}

/** True once after a restart. */
export async function isRestartedInNewTimezone(): Promise<boolean> {
  const time = await keyValueStore.get(StorageKeys.TIMEZONE_RESTART);
  if (time === null) return false;
  await keyValueStore.remove(StorageKeys.TIMEZONE_RESTART);
  return Date.now() - Number(time) < RECENT;
}
