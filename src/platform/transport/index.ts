export interface TransportRequest {
  method?: string;
  headers?: Record<string, string>;
  body?: string | FormData | null;
  /** Milliseconds until the whole answer must be there. */
  timeout: number;
}

export interface TransportAnswer {
  ok: boolean;
  status: number;
  url: string;
  headers: { get(name: string): string | null };
  json(): Promise<unknown>;
  text(): Promise<string>;
}

/**
 * Performs one HTTP request; rejects when there is no complete answer. The body is read here, so that
 * the time-out covers it as well.
 */
export async function transport(
  url: string,
  { timeout, ...request }: TransportRequest,
): Promise<TransportAnswer> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), timeout);
  try {
    const response = await fetch(url, { ...request, signal: aborter.signal });
    const body = await response.text();
    return {
      ok: response.ok,
      status: response.status,
      url: response.url || url,
      headers: response.headers,
      json: async () => JSON.parse(body),
      text: async () => body,
    };
  } finally {
    clearTimeout(timer);
  }
}
