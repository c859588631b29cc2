import { StorageKeys } from '#/base/StorageKeys';
import { store } from '#/base/store';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { DynamicLinkManager } from '#/navigation/links/DynamicLinkManager';
import { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import { device } from '#/platform/device';
import { keyValueStore } from '#/platform/keyValueStore';
import { updates } from '#/platform/updates';

/** Maximum duration of a restart. */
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

/**
 * After that restart, the system returns again what had launched the app before. Runs at start-up: the
 * first screen that opens links may have to wait for a profile to be chosen.
 */
export async function ignoreEarlierLinks(): Promise<void> {
  const time = await keyValueStore.get(StorageKeys.TIMEZONE_RESTART);
  if (time === null) return;
  if (Date.now() - Number(time) < RECENT) {
    DeepLinkManager.isInitialUrlConsumed = true;
    DynamicLinkManager.isInitialUrlConsumed = true;
    PushNotificationManager.isInitialNotificationConsumed = true;
  }
  await keyValueStore.remove(StorageKeys.TIMEZONE_RESTART);
}
