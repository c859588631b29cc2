// This package's newer API doesn't expose a download's HTTP status.
import {
  cacheDirectory,
  createDownloadResumable,
  deleteAsync,
  documentDirectory,
  getInfoAsync,
  makeDirectoryAsync,
  readAsStringAsync,
  writeAsStringAsync,
} from 'expo-file-system/legacy';
import { Platform } from 'react-native';
import type { Files } from './types';

const caches = cacheDirectory ?? '';
const documents = documentDirectory ?? '';

export const files: Files = {
  folders: {
    caches,
    documents,
    // On iOS, only the caches directory is excluded from backups.
    support: `${Platform.OS === 'ios' ? caches : documents}support/`,
  },
  exists: async path => (await getInfoAsync(path)).exists,
  read: path => readAsStringAsync(path),
  write: (path, text) => writeAsStringAsync(path, text),
  remove: path => deleteAsync(path, { idempotent: true }),
  makeFolder: async path => {
    if (!(await files.exists(path))) await makeDirectoryAsync(path, { intermediates: true });
  },
  async download(url, path, onProgress) {
    const task = createDownloadResumable(
      url,
      path,
      { cache: false, headers: { 'Cache-Control': 'no-cache' } },
      ({ totalBytesWritten, totalBytesExpectedToWrite }) =>
        onProgress?.({ received: totalBytesWritten, expected: totalBytesExpectedToWrite }),
    );
    const result = await task.downloadAsync();
    if (!result) throw new Error('The download was cancelled');
    return result.status;
  },
};
