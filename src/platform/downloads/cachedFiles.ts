/** In the browser, each download is a cache in Cache Storage. Its URLs never reach the network. */
const ORIGIN = 'https://downloads.invalid';
export const CACHE_PREFIX = 'downloads/';

export const getCachedFileUrl = (folder: string, name: string): string =>
  `${ORIGIN}/${folder}/${name}`;

export const isCachedFileUrl = (url: string): boolean => url.startsWith(`${ORIGIN}/`);

/** The name is a query, so that one `delete` with `ignoreSearch` empties a cache. */
export const getCacheKey = (name: string): string => `${ORIGIN}/?${name}`;

/** Unlike `caches.open`, this doesn't create the cache. */
export const matchFile = (folder: string, name: string): Promise<Response | undefined> =>
  caches.match(getCacheKey(name), { cacheName: CACHE_PREFIX + folder });

export function matchCachedFileUrl(url: string): Promise<Response | undefined> {
  const [, folder = '', name = ''] = new URL(url).pathname.split('/');
  return matchFile(folder, name);
}
