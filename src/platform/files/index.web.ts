import { browserDatabase } from '#/platform/browser/database';
import type { DownloadProgress, Files } from './types';

async function readBody(
  response: Response,
  onProgress?: (progress: DownloadProgress) => void,
): Promise<Uint8Array> {
  const expected = Number(response.headers.get('content-length')) || 0;
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let received = 0;
  const reader = response.body?.getReader();
  for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
    parts.push(part.value);
    received += part.value.length;
    onProgress?.({ received, expected: Math.max(expected, received) });
  }
  return new Uint8Array(await new Blob(parts).arrayBuffer());
}

/** Files are stored in IndexedDB, keyed by path; folders are just key prefixes. */
export const files: Files = {
  folders: { caches: 'caches/', documents: 'documents/', support: 'support/' },
  exists: async path => (await browserDatabase.get('files', path)) !== undefined,
  async read(path) {
    const content = await browserDatabase.get('files', path);
    if (!(content instanceof Uint8Array)) throw new Error('The file does not exist');
    return new TextDecoder().decode(content);
  },
  write: (path, text) => browserDatabase.set('files', path, new TextEncoder().encode(text)),
  async remove(path) {
    await browserDatabase.remove('files', path);
    await browserDatabase.removeAll('files', path.replace(/\/?$/, '/'));
  },
  makeFolder: async () => {},
  async download(url, path, onProgress) {
    const response = await fetch(url, { cache: 'no-store' });
    await browserDatabase.set('files', path, await readBody(response, onProgress));
    return response.status;
  },
};
