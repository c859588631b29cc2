import type { DownloadsFacility } from './types';

const refuse = async () => {
  throw new Error('This device keeps no videos');
};

/** Protected videos are kept by a vendor's module, which this build doesn't have. */
export const downloads: DownloadsFacility = {
  isSupported: false,
  pause: refuse,
  resume: refuse,
  remove: refuse,
  read: refuse,
  setWatchProgress: refuse,
};
