import { type IncomingHttpHeaders, request } from 'node:http';
import { type Service, type ServiceOptions, startService } from './createService';

export interface Answer {
  status: number;
  headers: IncomingHttpHeaders;
  text: string;
  /** The body as JSON. */
  // biome-ignore lint/suspicious/noExplicitAny: a test reads what it expects, and fails where it isn't.
  data: any;
}

export interface CallOptions {
  method?: string;
  body?: unknown;
  headers?: Record<string, string>;
}

export interface TestClient {
  service: Service;
  /** Asks the service as the application does, with the token of whoever signed in last. */
  call(path: string, options?: CallOptions): Promise<Answer>;
  signIn(email?: string): Promise<Answer>;
}

/** Sends a request without the global `fetch`, which is the phone's own in a unit test. */
function send(address: string, { body, headers, method = 'GET' }: CallOptions): Promise<Answer> {
  return new Promise((resolve, reject) => {
    // Each on its own connection: a kept one is closed while a test works longer than it is kept.
    const outgoing = request(address, { method, headers, agent: false }, incoming => {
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

/** A service of its own for a test, and somebody to ask it. */
export async function setupTestClient(options?: ServiceOptions): Promise<TestClient> {
  const service = await startService(options);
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
      const answer = await call(path, { method: 'POST', body });
      token = answer.data.authorisationToken;
      return answer;
    },
  };
}
