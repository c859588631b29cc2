import { Linking } from 'react-native';
import type { Links } from './types';

export const links: Links = {
  open: async url => {
    await Linking.openURL(url);
  },
  getInitialUrl: async () => (await Linking.getInitialURL()) ?? null,
  restorePath: () => {},
  addListener: listener => Linking.addEventListener('url', ({ url }) => listener(url)),
  openSettings: () => Linking.openSettings(),
};
