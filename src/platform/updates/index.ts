import { reloadAppAsync } from 'expo';
import { files } from '#/platform/files';
import { settings } from '#/platform/settings';
import { FOLDER_NAME, getRunningBundleId, loadSdk } from './installedBundle';
import type { Updates } from './types';

const isSupported = settings.switches.OTA_UPDATES_ENABLED;

/** Not in the caches: a bundle that the OS cleared would count as crashed, and never return. */
const root = `${files.folders.documents}${FOLDER_NAME}/`;

const runningId = getRunningBundleId();
/** The folder of the bundle that the next launch runs. */
let installedFolder = runningId && `${root}${runningId}/`;

export const updates: Updates = {
  isSupported,

  // After rolling a crashed bundle back, the SDK still reports that bundle's version.
  getCurrentVersion: async () => (installedFolder ? loadSdk().getCurrentVersion() : 0),

  async download(url, onProgress) {
    // Whatever is there was rolled back, or belongs to an earlier store build.
    if (!installedFolder) await files.remove(root);
    // A new folder each time, so that unverified code never replaces the installed file.
    const folder = `${root}${Date.now()}/`;
    const file = `${folder}main.bundle`;
    try {
      await files.makeFolder(folder);
      await files.download(url, file, onProgress);
      return file;
    } catch (error) {
      await files.remove(folder);
      throw error;
    }
  },

  async install(file, version = 0) {
    if (!isSupported) throw new Error('This build runs only the code that it came with');
    const path = decodeURI(file.replace(/^file:\/\//, ''));
    if (!(await loadSdk().setupExactBundlePath(path))) {
      throw new Error('The bundle could not be installed');
    }
    const replaced = installedFolder;
    installedFolder = file.slice(0, file.lastIndexOf('/') + 1);
    await loadSdk().setCurrentVersion(version);
    if (replaced) await files.remove(replaced);
  },

  // The SDK's own removal can't be awaited. Without the file, it starts the built-in bundle.
  async removeInstalled() {
    await files.remove(root);
    installedFolder = undefined;
  },

  // A reload isn't enough on Android, which chooses the bundle when the process starts.
  restart: () => (isSupported ? loadSdk().resetApp() : reloadAppAsync()),
};
