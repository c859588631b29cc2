import { nodeRealm } from './nodeRealm';

/** A `fetch` over `node:http` that reaches the mock server alone and counts its open requests. */
export function createFetch(origin: string) {
  const network = { pending: 0, urls: [] as string[], isClosed: false };

  const fetch = (url: string | URL, { method, headers, body, signal }: RequestInit = {}) =>
    new Promise((resolve, reject) => {
      // The app of a finished stop must not wake up during the next one.
      if (network.isClosed) return;
      if (!String(url).startsWith(origin)) throw new TypeError(`Network request failed: ${url}`);
      network.pending += 1;
      network.urls.push(String(url));
      const options = { method, headers: Object.fromEntries(new Headers(headers)) };
      const request = nodeRealm.request(String(url), options, response => {
        const chunks: Buffer[] = [];
        const status = response.statusCode ?? 0;
        response.on('data', chunk => chunks.push(chunk));
        response.on('end', () => {
          if (network.isClosed) return;
          const bytes = Buffer.concat(chunks);
          resolve({
            ok: status >= 200 && status < 300,
            status,
            url: String(url),
            headers: new Headers(response.headers as Record<string, string>),
            text: async () => bytes.toString(),
            json: async () => JSON.parse(bytes.toString()),
            arrayBuffer: async () => new Uint8Array(bytes).buffer,
          });
        });
      });
      request.on('close', () => {
        network.pending -= 1;
      });
      request.on('error', error => network.isClosed || reject(error));
      signal?.addEventListener('abort', () => request.destroy(new Error('Aborted')));
      request.end(body ?? undefined);
    });

  return { fetch: fetch as typeof globalThis.fetch, network };
}
