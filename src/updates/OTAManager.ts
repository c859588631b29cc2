import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { OTAEvents } from '#/analytics/events';
import { buildConfig } from '#/base/buildConfig';
import { DeviceInfo } from '#/base/DeviceInfo';
import { isAmazon, isGalaxy, isIos } from '#/base/deviceType';
import { lateImports } from '#/base/lateImports';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { crypto } from '#/platform/crypto';
import { dialog } from '#/platform/dialog';
import { files } from '#/platform/files';
import { keyValueStore } from '#/platform/keyValueStore';
import { settings } from '#/platform/settings';
import { transport } from '#/platform/transport';
import { updates } from '#/platform/updates';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { type OtaEntry, readManifest } from './manifest';
import { transformOtaBuildsToActionSheetOptions } from './transformOtaBuildsToActionSheetOptions';

const MANIFEST_TIMEOUT = 10_000;

export interface UpdateRecord {
  forceRestart: boolean;
  url: string;
  appVersion: string;
  /** Undefined for a bundle that a tester chose manually. */
  buildNumber?: number;
  codeVersion: string;
  sha256?: string;
}

function getManifestUrl(name: 'prod' | 'qa'): string {
  return `${settings.updatesRoot}/${OTAManager.getFolderPath()}/${name}.json?alt=media`;
}

function toRecord(entry: OtaEntry): UpdateRecord {
  return {
    forceRestart: entry.force_restart,
    url: `${settings.updatesRoot}/${entry.bundle_path}`,
    appVersion: entry.store_version,
    codeVersion: entry.code_version,
    sha256: entry.bundle_sha256,
  };
}

function isReleased(entry: OtaEntry | undefined): entry is OtaEntry {
  return Boolean(entry?.build_number && entry.bundle_path && entry.delivery_status === 'RELEASED');
}

async function isQaMode(): Promise<boolean> {
  return Boolean(await keyValueStore.get(StorageKeys.ENABLE_QA));
}

/**
 * Records the last applied bundle as failed if it isn't the running one. Returns all failed
 * versions.
 */
async function recordFailedBundle(currentVersion: number): Promise<string[]> {
  const lastApplied = Number(await keyValueStore.get(StorageKeys.LAST_APPLIED_OTA_VERSION));
  const stored = (await keyValueStore.get(StorageKeys.CRASHING_OTA_VERSIONS)) ?? '';
  const failed = stored.split(',');
  if (lastApplied === currentVersion) return failed;
  failed.push(String(lastApplied));
  await keyValueStore.set(StorageKeys.CRASHING_OTA_VERSIONS, failed.join(','));
  await keyValueStore.set(StorageKeys.LAST_APPLIED_OTA_VERSION, String(currentVersion));
  AnalyticsManager.track(OTAEvents.ROLLBACK, { crashedVersion: lastApplied });
  return failed;
}

async function checkBundle(file: string, expected: string | undefined): Promise<void> {
  const found = await crypto.sha256OfFile(file);
  if (expected?.toLowerCase() === found.toLowerCase()) return;
  await files.remove(file);
  throw new Error('The downloaded bundle does not match its digest');
}

function showFailure(error: unknown): void {
  dialog.alert({
    title: 'Update failed!',
    message: error instanceof Error ? error.message : String(error),
    buttons: [
      {
        text: 'Cancel',
        style: 'cancel',
        onPress: () =>
          LoggerService.addBreadcrumb({ message: 'OTAManager:startUpdate: update failed' }),
      },
    ],
  });
}

/** Over-the-air updates: replaces the JS bundle without a store release. */
export class OTAManager {
  static getDeviceFolder(): string {
    if (isIos) return 'ios';
    if (isGalaxy) return 'galaxy';
    return isAmazon ? 'firetablet' : 'android';
  }

  /** An OTA bundle keeps reading the manifest of its store build. */
  static getFolderPath(): string {
    const { NORV_REALM, NORV_ENVIRONMENT, NORV_CODE_VERSION, NORV_OTA_PARENT_CODE_VERSION } =
      buildConfig;
    const version = NORV_OTA_PARENT_CODE_VERSION ?? NORV_CODE_VERSION;
    return [OTAManager.getDeviceFolder(), NORV_REALM, NORV_ENVIRONMENT, version].join('/');
  }

  /** Installs the latest released bundle. Runs once per launch. */
  static async checkUpdate(): Promise<void> {
    try {
      if (!updates.isSupported || !SupportedFeatures.dynamic.enableOTAUpdates) return;
      if (await isQaMode()) return;
      const url = getManifestUrl('prod');
      const [entry] = (await OTAManager.fetchOTAJson(url)) ?? [];
      if (isReleased(entry)) await OTAManager.offer(entry, url);
    } catch (error) {
      LoggerService.logError({ message: 'OTAManager:checkUpdate fetch error', payload: error });
    }
  }

  private static async offer(entry: OtaEntry, url: string): Promise<void> {
    const buildNumber = entry.build_number;
    const currentBuildNumber = await updates.getCurrentVersion();
    const failed = await recordFailedBundle(currentBuildNumber);
    if (buildNumber <= currentBuildNumber) {
      LoggerService.addBreadcrumb({
        message: 'OTAManager:checkUpdate: no new version found',
        data: { url, buildNumber, currentBuildNumber },
      });
      return;
    }
    if (failed.includes(String(buildNumber))) {
      LoggerService.addBreadcrumb({
        message: 'OTAManager:checkUpdate: skipping broken version',
        data: { url, buildNumber },
      });
      return;
    }
    await OTAManager.startUpdate({ ...toRecord(entry), buildNumber });
  }

  /** Lets a tester choose an unreleased bundle. */
  static async checkQABuilds(): Promise<void> {
    const url = getManifestUrl('qa');
    LoggerService.addBreadcrumb({
      message: 'OTAManager:checkQABuilds: checking started',
      data: { url },
    });
    const entries = await OTAManager.fetchOTAJson(url);
    if (!entries) return;
    const options = transformOtaBuildsToActionSheetOptions(entries);
    if (!options) {
      lateImports.overlays.showToast({ message: 'QA JSON not found' });
      return;
    }
    const chosen = await lateImports.sheets
      .askForSelection({
        title: 'Choose OTA Builds',
        actionButtonText: 'OTA Builds',
        options,
        value: DeviceInfo.buildNumber,
      })
      // The sheet was dismissed without a selection.
      .catch(() => undefined);
    const entry = entries.find(({ build_number }) => build_number === Number(chosen?.value));
    if (entry) await OTAManager.startUpdate(toRecord(entry));
  }

  static async fetchOTAJson(url: string): Promise<OtaEntry[] | undefined> {
    LoggerService.addBreadcrumb({
      message: 'OTAManager:checkUpdate: checking started',
      data: { url },
    });
    try {
      const response = await transport(url, { timeout: MANIFEST_TIMEOUT });
      if (response.ok) return readManifest(await response.json());
      LoggerService.addBreadcrumb({
        message: 'OTAManager:fetchOTAJson: json not found',
        data: { url },
      });
    } catch (error) {
      LoggerService.logError({ message: 'OTAManager:fetchOTAJson: fetch error', payload: error });
    }
    return undefined;
  }

  static async startUpdate(record: UpdateRecord): Promise<void> {
    const data = { ...record };
    const isManual = record.buildNumber === undefined;
    let hasArrived = false;
    AnalyticsManager.track(OTAEvents.UPDATE_START, data);
    try {
      const file = await updates.download(record.url, ({ received, expected }) =>
        LoggerService.addBreadcrumb({
          message: 'OTAManager:startUpdate: update progress',
          data: { percent: (received / expected) * 100 },
        }),
      );
      // From here on, a failure is the bundle's own: the next launch finds that it isn't running, and
      // never tries it again. A lost connection or a full disk must not ban it.
      if (!isManual) {
        const version = String(record.buildNumber);
        await keyValueStore.set(StorageKeys.LAST_APPLIED_OTA_VERSION, version);
      }
      hasArrived = true;
      await checkBundle(file, record.sha256);
      await updates.install(file, record.buildNumber);
    } catch (error) {
      // Without a bundle, the next launch tries again.
      if (hasArrived || isManual) showFailure(error);
      AnalyticsManager.track(OTAEvents.UPDATE_FAILURE, data);
      return;
    }
    LoggerService.addBreadcrumb({ message: 'OTAManager:startUpdate: update success', data });
    AnalyticsManager.track(OTAEvents.UPDATE_SUCCESS, data);
    if (record.forceRestart) await OTAManager.restartApp();
  }

  /** Reverts to the bundle shipped with the store build. */
  static async restoreStoreVersion(): Promise<void> {
    await updates.removeInstalled();
    await OTAManager.restartApp();
  }

  static restartApp(): Promise<void> {
    return updates.restart();
  }
}
