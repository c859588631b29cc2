import { Directory, Paths } from 'expo-file-system';
import type { FileStore } from '#/platform/downloads/types';

/** The phones' store for downloads, emptied, on the in-memory file system of Expo's Jest preset. */
export function createMemoryFileStore(): FileStore {
  const remove = (...path: string[]) => {
    const folder = new Directory(Paths.document, 'downloads', ...path);
    if (folder.exists) folder.delete();
  };
  remove();
  const { fileStore } = jest.requireActual<{ fileStore: FileStore }>(
    '#/platform/downloads/fileStore',
  );
  // The preset's legacy API, which the real method uses, is not connected to that file system.
  return { ...fileStore, removeFolder: async folder => remove(folder) };
}
