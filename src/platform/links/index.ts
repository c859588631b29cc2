import { Linking } from 'react-native';
import type { Links } from './types';

/** Until they arrive here. In lower case, because Android changes the scheme. */
const pageUrls = new Set<string>();

export const links: Links = {
  open: async (url, { isFromPage = false } = {}) => {
    if (isFromPage) pageUrls.add(url.toLowerCase());
    await Linking.openURL(url);
  },
  getInitialUrl: async () => (await Linking.getInitialURL()) ?? null,
  restorePath: () => {},
  addListener: listener =>
    Linking.addEventListener('url', ({ url }) => {
      const key = url.toLowerCase();
      listener(url, pageUrls.has(key));
      // After all listeners: from elsewhere, the user may open the same link later.
      setTimeout(() => pageUrls.delete(key));
    }),
  openSettings: () => Linking.openSettings(),
};
