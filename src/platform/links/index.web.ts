import { pageLink } from './pageLink';
import type { Links } from './types';

const pageSchemes = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];

function hasPageScheme(url: string): boolean {
  try {
    return pageSchemes.includes(new URL(url).protocol);
  } catch {
    return false;
  }
}

export const links: Links = {
  open: async url => {
    if (!hasPageScheme(url)) throw new Error("The browser can't open this URL");
    window.open(url, '_blank', 'noopener,noreferrer');
  },
  getInitialUrl: async () => pageLink.getInitialUrl(),
  restorePath: pageLink.restorePath,
  addListener: pageLink.on,
  openSettings: async () => {},
};
