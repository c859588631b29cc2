import type { DownloadsModule } from './types';

const refuse = async () => {
  throw new Error('This device keeps no videos');
};

/** Downloading DRM-protected videos needs a vendor module that this build doesn't include. */
export const downloads: DownloadsModule = {
  isSupported: false,
  pause: refuse,
  resume: refuse,
  remove: refuse,
  read: refuse,
  setWatchProgress: refuse,
};
