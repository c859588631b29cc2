import { RejectedUrlError, TransientError } from './errors';
import type { Bytes } from './types';

const HEADERS_TIMEOUT = 20_000;
/** Long enough for a large segment on a slow connection. */
const BODY_TIMEOUT = 180_000;
const REJECTED = [400, 401, 403, 404, 410];

export const decodeText = (bytes: Bytes): string => new TextDecoder().decode(bytes);

/** Binary requests with timeouts and cancellation. */
export class HttpClient {
  constructor(private readonly fetch: (url: string, init: RequestInit) => Promise<Response>) {}

  /** Resolves with any complete response; anything else is a `TransientError`. */
  async send(
    url: string,
    { signal, ...init }: RequestInit,
  ): Promise<{ status: number; body: Bytes }> {
    const aborter = new AbortController();
    const abort = () => aborter.abort();
    if (signal?.aborted) abort();
    signal?.addEventListener('abort', abort);
    let timer = setTimeout(abort, HEADERS_TIMEOUT);
    try {
      const response = await this.fetch(url, { ...init, signal: aborter.signal });
      clearTimeout(timer);
      timer = setTimeout(abort, BODY_TIMEOUT);
      // Not every `fetch` rejects a body that is being read when its request is aborted.
      const body = await new Promise<ArrayBuffer>((resolve, reject) => {
        if (aborter.signal.aborted) reject();
        aborter.signal.addEventListener('abort', reject);
        response.arrayBuffer().then(resolve, reject);
      });
      return { status: response.status, body: new Uint8Array(body) };
    } catch {
      throw new TransientError('Network request failed');
    } finally {
      clearTimeout(timer);
      signal?.removeEventListener('abort', abort);
    }
  }

  /** Fetches a file without credentials, bypassing the HTTP cache, which would store it twice. */
  async getFile(url: string, signal?: AbortSignal): Promise<Bytes> {
    const { status, body } = await this.send(url, { cache: 'no-store', signal });
    if (status === 200) return body;
    throw REJECTED.includes(status)
      ? new RejectedUrlError(status)
      : new TransientError(`The CDN responded ${status}`);
  }
}
