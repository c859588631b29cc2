import { links } from '../links';

/** Excludes the app's own links, which can sign a user in, and `intent:` and `file:`. */
const EXTERNAL_SCHEME = /^(?:https?|mailto|tel):/i;
const FRAME_SCHEME = /^(?:https?|about|blob|data):/i;

/** With a narrower list, the library opens other schemes itself, without asking. */
export const ALL_ORIGINS = ['*'];

/** Whether a frame inside a page may load a URL. */
export const isFrameUrl = (url: string): boolean => FRAME_SCHEME.test(url);

/** Hands a page's link to the system, if it leads to another app. */
export function openExternally(url: string): void {
  // A device may have no mail or phone app, and the page can do nothing about that.
  if (EXTERNAL_SCHEME.test(url)) links.open(url, { isFromPage: true }).catch(() => {});
}
