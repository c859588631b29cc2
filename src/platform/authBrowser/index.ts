import {
  dismissAuthSession,
  getCustomTabsSupportingBrowsersAsync,
  openAuthSessionAsync,
  openBrowserAsync,
} from 'expo-web-browser';
import { Platform } from 'react-native';
import type { AuthBrowser } from './types';

const iosBrowser: AuthBrowser = {
  isAvailable: async () => true,
  close: dismissAuthSession,
  open: async (url, redirectUrl) => {
    const options = { preferEphemeralSession: false };
    const result = await openAuthSessionAsync(url, redirectUrl, options);
    return result.type === 'success' ? result.url : undefined;
  },
};

/**
 * Android has no auth session: the page opens in a Custom Tab and the redirect arrives as a deep
 * link.
 */
const androidBrowser: AuthBrowser = {
  isAvailable: async () =>
    (await getCustomTabsSupportingBrowsersAsync()).browserPackages.length > 0,
  close: () => {},
  open: async url => {
    await openBrowserAsync(url, { showInRecents: true });
    return undefined;
  },
};

export const authBrowser = Platform.OS === 'ios' ? iosBrowser : androidBrowser;
