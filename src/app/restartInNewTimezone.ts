import { StorageKeys } from '#/base/StorageKeys';
import { store } from '#/base/store';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { device } from '#/platform/device';
import { keyValueStore } from '#/platform/keyValueStore';
import { updates } from '#/platform/updates';

/** Maximum duration of a start. */
const RECENT = 60_000;

/**
 * Hermes keeps the time zone that it started with, so all times would be wrong after a flight. With a
 * video or a link's page on screen, this waits for the next return to the app.
 */
export async function restartInNewTimezone(): Promise<void> {
  const isInUse = DeepLinkManager.hasOpenedLink || store.getState().video.currentVideo;
  if (!device.hasNewTimezone() || isInUse) return;
  // A full device refuses it. Then an old link may open again, but the times are right.
  await keyValueStore.set(StorageKeys.TIMEZONE_RESTART, String(Date.now())).catch(() => {});
  await updates.restart();
}

/** True once after a restart. */
export async function isRestartedInNewTimezone(): Promise<boolean> {
  const time = await keyValueStore.get(StorageKeys.TIMEZONE_RESTART);
  if (time === null) return false;
  await keyValueStore.remove(StorageKeys.TIMEZONE_RESTART);
  return Date.now() - Number(time) < RECENT;
}
