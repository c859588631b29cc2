import { type IncomingHttpHeaders, request } from 'node:http';
import { type Service, type ServiceOptions, startService } from './createService';

const START_TIME = Date.parse('2026-10-14T13:01:00Z');

export interface TestResponse {
  status: number;
  headers: IncomingHttpHeaders;
  text: string;
  /** The body parsed as JSON. */
  // biome-ignore lint/suspicious/noExplicitAny: tests read the fields they expect and fail if one is missing.
  data: any;
}

export interface CallOptions {
  method?: string;
  body?: unknown;
  headers?: Record<string, string>;
}

export interface TestClient {
  service: Service;
  /** Sends a request as the app would, with the token of the latest sign-in. */
  call(path: string, options?: CallOptions): Promise<TestResponse>;
  signIn(email?: string): Promise<TestResponse>;
}

/** Avoids the global `fetch`, which is the React Native one in unit tests. */
function send(url: string, { body, headers, method = 'GET' }: CallOptions): Promise<TestResponse> {
  return new Promise((resolve, reject) => {
    // No keep-alive: the server may close an idle connection during a slow test.
    const outgoing = request(url, { method, headers, agent: false }, incoming => {
      const chunks: Buffer[] = [];
      incoming.on('data', chunk => chunks.push(chunk));
      incoming.on('error', reject);
      incoming.on('end', () => {
        const text = Buffer.concat(chunks).toString();
        resolve({
          status: incoming.statusCode ?? 0,
          headers: incoming.headers,
          text,
          get data() {
            return JSON.parse(text);
          },
        });
      });
    });
    outgoing.on('error', reject);
    outgoing.end(body === undefined ? undefined : JSON.stringify(body));
  });
}

/** Starts a dedicated mock server for a test and returns a client for it. */
export async function setupTestClient(options?: ServiceOptions): Promise<TestClient> {
  // The sample content follows the clock, so by default the server's starts at a fixed date.
  const offset = START_TIME - Date.now();
  const service = await startService({ now: () => Date.now() + offset, ...options });
  let token = '';

  const call: TestClient['call'] = (path, { headers, ...others } = {}) =>
    send(`${service.origin}${path}`, {
      ...others,
      headers: {
        realm: 'qor.vantor',
        ...(token && { authorization: `Bearer ${token}` }),
        ...headers,
      },
    });

  return {
    service,
    call,
    async signIn(email) {
      const path = email ? '/api/v2/login' : '/api/v2/login/guest/checkin';
      const body = { id: email, secret: 'first-bell' };
      const response = await call(path, { method: 'POST', body });
      token = response.data.authorisationToken;
      return response;
    },
  };
}
