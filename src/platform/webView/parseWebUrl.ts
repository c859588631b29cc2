import { isWebUrl } from './isWebUrl';

/** Undefined for anything but a valid http(s) URL. */
export function parseWebUrl(url: string): URL | undefined {
  try {
    return isWebUrl(url) ? new URL(url) : undefined;
  } catch {
    return undefined;
  }
}
