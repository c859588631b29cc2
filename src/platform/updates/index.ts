import { reloadAppAsync } from 'expo';
import { files } from '#/platform/files';
import { runtime } from '#/platform/runtime';
import type { Updates } from './types';

const folder = `${files.folders.support}updates/`;

export const updates: Updates = {
  isSupported: runtime !== undefined,
  getCurrentVersion: async () => runtime?.bundleVersion ?? 0,

  async download(url, onProgress) {
    await files.makeFolder(folder);
    const file = `${folder}download.bundle`;
    const status = await files.download(url, file, onProgress);
    if (status !== 200) {
      await files.remove(file);
      throw new Error(`The bundle could not be fetched (status ${status})`);
    }
    return file;
  },

  async install(file, version) {
    if (!runtime) throw new Error('This build runs only the code that it came with');
    await runtime.installBundle(file, version ?? 0);
  },

  removeInstalled: async () => runtime?.removeBundle(),
  restart: () => reloadAppAsync('A new code bundle is in place'),
};
