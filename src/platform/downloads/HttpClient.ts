import { untilAborted } from '#/lib/untilAborted';
import { concatBytes } from './concatBytes';
import { RejectedUrlError, TransientError } from './errors';
import type { Bytes } from './types';

const HEADERS_TIMEOUT = 20_000;
/** For a whole body, or for each chunk of one that is read in chunks. */
const BODY_TIMEOUT = 60_000;
/** Bytes per millisecond. */
const FAST = 1000;
/** Milliseconds. A small body arrives with its headers, and says nothing about the speed. */
const SHORTEST_MEASUREMENT = 100;
const REJECTED = [400, 401, 403, 404, 410];

export const decodeText = (bytes: Bytes): string => new TextDecoder().decode(bytes);

async function readInChunks({ body }: Response, onChunk: () => void): Promise<Bytes> {
  const reader = body?.getReader();
  const chunks: Bytes[] = [];
  for (;;) {
    const chunk = await reader?.read();
    if (!chunk?.value) return concatBytes(chunks);
    chunks.push(chunk.value);
    onChunk();
  }
}

/** Binary requests with timeouts and cancellation. */
export class HttpClient {
  /**
   * After a timeout, bodies are read in chunks, so that they may take as long as data arrives. On a
   * fast connection, that would only keep a phone's JS thread busy.
   */
  private isSlow = false;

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
    const restartTimer = () => {
      clearTimeout(timer);
      if (aborter.signal.aborted) return;
      timer = setTimeout(() => {
        this.isSlow = true;
        abort();
      }, BODY_TIMEOUT);
    };
    try {
      // Not every `fetch` settles when its request is aborted.
      const response = await untilAborted(
        this.fetch(url, { ...init, signal: aborter.signal }),
        aborter.signal,
      );
      const start = Date.now();
      restartTimer();
      const reading = this.isSlow
        ? readInChunks(response, restartTimer)
        : response.arrayBuffer().then(buffer => new Uint8Array(buffer));
      const body = await untilAborted(reading, aborter.signal);
      const duration = Math.max(Date.now() - start, SHORTEST_MEASUREMENT);
      if (body.length > FAST * duration) this.isSlow = false;
      return { status: response.status, body };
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
