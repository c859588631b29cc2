import type { Links } from './types';

const pageSchemes = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];

/**
 * The page URL counts as a deep link unless it is the bare root. The hash carries links that reach
 * the page without a reload.
 */
function readPageLink(): string | null {
  const { pathname, search, hash, href, origin } = window.location;
  if (hash) return `${origin}/${hash.replace(/^#\/?/, '')}`;
  return pathname === '/' && !search ? null : href;
}

const initialUrl = readPageLink();

function hasPageScheme(url: string): boolean {
  try {
    return pageSchemes.includes(new URL(url).protocol);
  } catch {
    return false;
  }
}

export const links: Links = {
  open: async url => {
    if (!hasPageScheme(url)) throw new Error('The browser has nothing that opens this address');
    window.open(url, '_blank', 'noopener,noreferrer');
  },
  canOpen: async url => hasPageScheme(url),
  getInitialUrl: async () => initialUrl,
  forgetQuery: () => history.replaceState(history.state, '', window.location.pathname),
  addListener: listener => {
    const hear = () => {
      const url = readPageLink();
      if (url) listener(url);
    };
    window.addEventListener('hashchange', hear);
    return { remove: () => window.removeEventListener('hashchange', hear) };
  },
  openSettings: async () => {},
};
