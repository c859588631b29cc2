export interface TransportRequest {
  method?: string;
  headers?: Record<string, string>;
  body?: string | FormData | null;
  /** Milliseconds until the whole answer must be there. */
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

/** Reads the body as well before the time is over, since an answer can stop half-way. */
async function send<Body>(
  url: string,
  { timeout, ...request }: TransportRequest,
  read: (response: Response) => Promise<Body>,
): Promise<{ response: Response; body: Body }> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), timeout);
  try {
    const response = await fetch(url, { ...request, signal: aborter.signal });
    return { response, body: await read(response) };
  } finally {
    clearTimeout(timer);
  }
}

/** Performs one HTTP request; rejects when there is no complete answer. */
export async function transport(
  url: string,
  request: TransportRequest,
): Promise<TransportResponse> {
  const { response, body } = await send(url, request, answer => answer.text());
  return {
    ok: response.ok,
    status: response.status,
    url: response.url || url,
    headers: response.headers,
    json: async () => JSON.parse(body),
    text: async () => body,
  };
}

/** Fetches a file into memory; rejects when the whole of it isn't there in time. */
export async function fetchBytes(
  url: string,
  timeout: number,
): Promise<{ type: string; bytes: Uint8Array }> {
  const { response, body } = await send(url, { timeout }, answer => answer.arrayBuffer());
  if (!response.ok) throw new Error(`status ${response.status}`);
  const type = response.headers.get('content-type')?.split(';')[0] ?? '';
  return { type, bytes: new Uint8Array(body) };
}
