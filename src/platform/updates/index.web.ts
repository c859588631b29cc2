import { launchScreen } from '#/platform/launchScreen';
import type { Updates } from './types';

/** Web always loads the latest version, so there is nothing to install. */
export const updates: Updates = {
  isSupported: false,
  getCurrentVersion: async () => 0,
  download: () => Promise.reject(new Error('A browser has no code bundles')),
  install: () => Promise.reject(new Error('A browser has no code bundles')),
  removeInstalled: async () => {},
  async restart() {
    // A browser shows the page until the new one has arrived, and it may be the last user's.
    launchScreen.keep();
    window.location.reload();
  },
};
