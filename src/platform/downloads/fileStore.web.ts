import { loadHls } from '#/platform/player/view/hlsLibrary';
import { CACHE_PREFIX, getCachedFileUrl, getCacheKey, matchFile } from './cachedFiles';
import type { FileStore } from './types';

const CHANNEL = 'downloads';

/** Blob URLs by folder and name. They last until the page closes or the download is removed. */
const assetUrls = new Map<string, Map<string, string>>();
const openCaches = new Map<string, Promise<Cache>>();
let channel: BroadcastChannel | undefined;
let hasRequestedPersistence = false;

function getChannel(): BroadcastChannel {
  channel ??= new BroadcastChannel(CHANNEL);
  return channel;
}

function openCache(folder: string): Promise<Cache> {
  const cache = openCaches.get(folder) ?? caches.open(CACHE_PREFIX + folder);
  openCaches.set(folder, cache);
  cache.catch(() => openCaches.delete(folder));
  return cache;
}

/** `put` replaces an entry only once the new one is complete. */
const write: FileStore['write'] = async (folder, name, content) => {
  const headers = name.endsWith('.vtt') ? { 'content-type': 'text/vtt' } : undefined;
  await (await openCache(folder)).put(getCacheKey(name), new Response(content, { headers }));
};

/** Opened as a page, an SVG with a blob URL could run scripts with the app's origin. */
async function toUrl(name: string, blob: Blob): Promise<string> {
  if (!name.endsWith('.svg')) return URL.createObjectURL(blob);
  return `data:image/svg+xml,${encodeURIComponent(await blob.text())}`;
}

export const fileStore: FileStore = {
  isSupported: typeof caches !== 'undefined' && 'locks' in navigator,
  format: 'hls',

  async listFolders() {
    const names = (await caches.keys()).filter(name => name.startsWith(CACHE_PREFIX));
    return names.map(name => name.slice(CACHE_PREFIX.length));
  },

  async removeFolder(folder) {
    for (const url of assetUrls.get(folder)?.values() ?? []) URL.revokeObjectURL(url);
    assetUrls.delete(folder);
    // A deleted cache keeps its space until every handle to it has been garbage collected.
    await (await openCache(folder)).delete(getCacheKey(''), { ignoreSearch: true });
    openCaches.delete(folder);
    await caches.delete(CACHE_PREFIX + folder);
  },

  has: async (folder, name) => (await matchFile(folder, name)) !== undefined,
  write,

  writeAtomically(folder, name, content) {
    // Another tab may have deleted the cache, and writes through an old handle would be lost.
    openCaches.delete(folder);
    return write(folder, name, content);
  },

  readText: async (folder, name) => (await matchFile(folder, name))?.text(),
  getMediaUrl: getCachedFileUrl,

  async getAssetUrl(folder, name) {
    const urls = assetUrls.get(folder) ?? new Map<string, string>();
    assetUrls.set(folder, urls);
    if (!urls.has(name)) {
      const blob = await (await matchFile(folder, name))?.blob();
      if (blob) urls.set(name, await toUrl(name, blob));
    }
    return urls.get(name);
  },

  shared: {
    withLock: async (name, task, signal) =>
      await navigator.locks.request(`${CHANNEL}/${name}`, { signal }, task),
    publish: folder => getChannel().postMessage(folder),
    subscribe: listener =>
      getChannel().addEventListener('message', ({ data }) => {
        openCaches.delete(String(data));
        listener(String(data));
      }),
  },

  prepareForOffline() {
    // It loads on demand, which would be too late offline. A failed load is retried next time.
    loadHls().catch(() => {});
    if (hasRequestedPersistence) return;
    hasRequestedPersistence = true;
    // If the browser declines, it may evict the downloads when storage runs low.
    navigator.storage?.persist?.().catch(() => {});
  },
};
