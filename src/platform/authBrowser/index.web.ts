import type { AuthBrowser } from './types';

/**
 * The page itself goes to sign in. It can only come back to an address of its own, so the redirect
 * address becomes the same path here; the application then starts with it as its first link.
 */
export const authBrowser: AuthBrowser = {
  isAvailable: async () => true,
  close: () => {},
  open: async (address, redirectUrl) => {
    const path = redirectUrl.replace(/^[^:]+:\/\//, '/');
    const ownRedirectUrl = new URL(path, window.location.origin).href;
    const target = new URL(address);
    for (const [name, value] of [...target.searchParams]) {
      if (value === redirectUrl) target.searchParams.set(name, ownRedirectUrl);
    }
    window.location.assign(target);
    return undefined;
  },
};
