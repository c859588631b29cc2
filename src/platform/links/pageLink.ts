import { Emitter } from '#/lib/Emitter';
import type { Subscription } from '#/lib/Subscription';

/**
 * Web only. Takes deep links out of the page URL as soon as they arrive. A link can hold a password
 * or sign the user out, so it must not stay in the history or act again on a reload.
 */
const received = new Emitter<string>();
let isListening = false;
let takenPath: string | undefined;

/** The page URL is a link unless it is the bare root. The hash carries links without a reload. */
function take(): string | null {
  const { pathname, search, hash, href, origin } = window.location;
  if (pathname === '/' && !search && !hash) return null;
  takenPath = hash ? undefined : pathname;
  history.replaceState(history.state, '', hash ? pathname : '/');
  return hash ? `${origin}/${hash.replace(/^#\/?/, '')}` : href;
}

let initialUrl = take();

// `popstate` comes first, and the back press handler then copies the current history entry.
for (const type of ['popstate', 'hashchange']) {
  window.addEventListener(type, () => {
    const url = window.location.hash && take();
    if (!url) return;
    // The app isn't ready yet, or asks who is watching.
    if (isListening) received.emit(url);
    else initialUrl = url;
  });
}

export const pageLink = {
  getInitialUrl: () => initialUrl,
  on(listener: (url: string) => void): Subscription {
    isListening = true;
    return received.on(listener);
  },
  restorePath(): void {
    if (takenPath) history.replaceState(history.state, '', window.location.origin + takenPath);
  },
};
