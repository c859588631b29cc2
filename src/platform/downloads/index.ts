import { setBackgroundWork } from '#/platform/background';
import { reachability } from '#/platform/reachability';
import { DownloadEngine } from './DownloadEngine';
import { fileStore } from './fileStore';
import { HttpClient } from './HttpClient';
import type { DownloadsModule } from './types';

/** False in a browser without Cache Storage, such as on a plain HTTP origin. */
export const canStoreDownloads = fileStore.isSupported;

export const RNNorvShield: DownloadsModule = new DownloadEngine({
  files: fileStore,
  http: new HttpClient((url, init) => fetch(url, init)),
  reachability,
  setBackgroundWork,
});
