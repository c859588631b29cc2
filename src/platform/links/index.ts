import { Linking } from 'react-native';
import type { Links } from './types';

/** In lower case, because Android changes the scheme. */
const pageUrls = new Set<string>();

export const links: Links = {
  open: async (url, { isFromPage = false } = {}) => {
    if (isFromPage) pageUrls.add(url.toLowerCase());
    await Linking.openURL(url);
  },
  getInitialUrl: async () => (await Linking.getInitialURL()) ?? null,
  restorePath: () => {},
  addListener: listener =>
    Linking.addEventListener('url', ({ url }) => listener(url, pageUrls.has(url.toLowerCase()))),
  openSettings: () => Linking.openSettings(),
};
