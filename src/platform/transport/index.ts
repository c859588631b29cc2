import { untilAborted } from '#/lib/untilAborted';

export interface TransportRequest {
  method?: string;
  headers?: Record<string, string>;
  body?: string | FormData | null;
  /** Browsers only. */
  cache?: 'no-store';
  /** Browsers only: completes the request even if the page is closed. */
  keepalive?: boolean;
  /** Milliseconds allowed for the whole response, including the body. */
  timeout: number;
}

export interface TransportResponse {
  ok: boolean;
  status: number;
  url: string;
  headers: { get(name: string): string | null };
  json(): Promise<unknown>;
  text(): Promise<string>;
}

/**
 * The timeout also covers reading the body, since a response can stall halfway. On iOS, `fetch` may
 * miss a response that arrives all at once, and then ignores the signal too.
 */
async function send<Body>(
  url: string,
  { timeout, ...request }: TransportRequest,
  read: (response: Response) => Promise<Body>,
): Promise<{ response: Response; body: Body }> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), timeout);
  const exchange = async () => {
    const response = await fetch(url, { ...request, signal: aborter.signal });
    return { response, body: await read(response) };
  };
  try {
    return await untilAborted(exchange(), aborter.signal);
  } finally {
    clearTimeout(timer);
  }
}

/** Performs one HTTP request; rejects without a complete response. */
export async function transport(
  url: string,
  request: TransportRequest,
): Promise<TransportResponse> {
  const { response, body } = await send(url, request, response => response.text());
  return {
    ok: response.ok,
    status: response.status,
    url: response.url || url,
    headers: response.headers,
    json: async () => JSON.parse(body),
    text: async () => body,
  };
}

/** Fetches a file into memory; rejects if it doesn't complete within the timeout. */
export async function fetchBytes(
  url: string,
  timeout: number,
): Promise<{ type: string; bytes: Uint8Array }> {
  const { response, body } = await send(url, { timeout }, response => response.arrayBuffer());
  if (!response.ok) throw new Error(`status ${response.status}`);
  const type = response.headers.get('content-type')?.split(';')[0] ?? '';
  return { type, bytes: new Uint8Array(body) };
}
