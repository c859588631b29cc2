import type { Updates } from './types';

/** Web always loads the latest version, so there is nothing to install. */
export const updates: Updates = {
  isSupported: false,
  getCurrentVersion: async () => 0,
  download: () => Promise.reject(new Error('A browser has no code bundles')),
  install: () => Promise.reject(new Error('A browser has no code bundles')),
  removeInstalled: async () => {},
  restart: async () => window.location.reload(),
};
