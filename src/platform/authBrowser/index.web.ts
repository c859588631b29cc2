import type { AuthBrowser } from './types';

/**
 * Signs in with a full-page redirect. The browser can only return to its own origin, so the
 * redirect URL is rewritten to the same path on this origin; the app then starts with it as its
 * initial link.
 */
export const authBrowser: AuthBrowser = {
  isAvailable: async () => true,
  close: () => {},
  open: async (url, redirectUrl) => {
    const path = redirectUrl.replace(/^[^:]+:\/\//, '/');
    const ownRedirectUrl = new URL(path, window.location.origin).href;
    const target = new URL(url);
    for (const [name, value] of [...target.searchParams]) {
      if (value === redirectUrl) target.searchParams.set(name, ownRedirectUrl);
    }
    window.location.assign(target);
    return undefined;
  },
};
