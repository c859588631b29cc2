/** The download engine and its baseline, both on the browser's file store. */
import { RNNorvShield } from '#/platform/downloads';
import { fileStore } from '#/platform/downloads/fileStore';

const PARALLEL_REQUESTS = 4;
const BARE_FOLDER = 'bare';

const downloadPage = {
  signIn(origin: string, token: string): void {
    RNNorvShield.setup(origin, 'qor.vantor', '', 'bench', { app: 'bench' });
    RNNorvShield.setToken(token);
    RNNorvShield.startDownloadsNotifications();
  },

  /** Milliseconds from the request to the complete download, which is then removed. */
  async timeEngine(id: string): Promise<number> {
    const start = performance.now();
    await new Promise<void>((resolve, reject) => {
      const subscription = RNNorvShield.downloadUpdate(event => {
        const { state } = JSON.parse(event);
        if (state === 'DOWNLOADING') return;
        subscription.remove();
        if (state === 'DOWNLOADED') resolve();
        else reject(new Error(`The download ended in ${state}`));
      });
      RNNorvShield.addDownload(id, '', 'HIGH', 'eng', '{}', {}, 'vtt').catch(reject);
    });
    const time = performance.now() - start;
    await RNNorvShield.removeDownload(id);
    return time;
  },

  /** Subtitle segments are only read, since the engine stores one file for each language. */
  async timeFetch(urls: string[]): Promise<number> {
    const start = performance.now();
    const queue = urls.entries();
    const work = async () => {
      for (const [index, url] of queue) {
        const body = await (await fetch(url, { cache: 'no-store' })).arrayBuffer();
        if (url.endsWith('.vtt')) continue;
        await fileStore.write(BARE_FOLDER, String(index), new Uint8Array(body));
      }
    };
    await Promise.all(Array.from({ length: PARALLEL_REQUESTS }, work));
    const time = performance.now() - start;
    await fileStore.removeFolder(BARE_FOLDER);
    return time;
  },
};

declare global {
  interface Window {
    downloadPage: typeof downloadPage;
  }
}

window.downloadPage = downloadPage;
