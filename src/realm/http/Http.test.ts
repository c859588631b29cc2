import { isUserChanged } from '#/base/logging/errors';
import type { RootState } from '#/base/store';
import { type AppStore, setStore } from '#/base/store';
import { protectedStore } from '#/platform/protectedStore';
import { type TransportRequest, transport } from '#/platform/transport';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { flushPromises } from '#/testing/flushPromises';
import { MemoryStorageProvider } from '../storage/MemoryStorageProvider';
import { createHttpService } from './createHttp';
import type { RequestError } from './Http';

jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));
jest.mock('#/platform/settings', () => ({
  settings: {
    ...jest.requireActual('#/platform/settings').settings,
    beaconUrl: 'https://beacons.example/v1/beacon',
    searchPageRoots: { production: 'https://search.example/v1' },
  },
}));
jest.mock('#/base/logging/LoggerService', () => ({
  LoggerService: { addBreadcrumb: jest.fn(), logError: jest.fn() },
}));

const BASE = 'https://api.example.com/api/v2';
const REFRESH = `${BASE}/token/refresh`;

interface Sent {
  url: string;
  method?: string;
  headers: Record<string, string>;
  body?: unknown;
}
interface TestResponse {
  status?: number;
  json?: unknown;
  text?: string;
  headers?: Record<string, string>;
}

let sent: Sent[];
let response: (request: Sent) => TestResponse | Promise<TestResponse>;
let storage: MemoryStorageProvider;
let user: object | undefined;
const session = { updateTokens: jest.fn(), handleExpiredRefreshToken: jest.fn() };

function makeToken(claims: object): string {
  return `h.${btoa(JSON.stringify(claims))}.s`;
}

beforeEach(async () => {
  sent = [];
  response = () => ({ json: {} });
  jest.mocked(transport).mockImplementation(async (url: string, request: TransportRequest) => {
    const received = { ...request, url, headers: request.headers ?? {} };
    sent.push(received);
    const {
      status = 200,
      json,
      text = JSON.stringify(json) ?? '',
      headers,
    } = await response(received);
    const all = { 'content-type': json ? 'application/json' : 'text/plain', ...headers };
    return {
      ok: status < 300,
      status,
      url,
      headers: { get: name => new Map(Object.entries(all)).get(name.toLowerCase()) ?? null },
      json: async () => JSON.parse(text),
      text: async () => text,
    };
  });
  storage = new MemoryStorageProvider();
  await storage.set('authToken', 'old');
  await storage.set('refresh', 'refresh-1');
  await storage.set('apiKey', 'key');
  await storage.set('realm', 'qor.vantor');
  user = undefined;
  const getState = () => ({
    services: { language: { setLanguage: 'en_US' } },
    authentication: { session: { tokens: {}, user } },
  });
  setStore({ getState: () => getState() as unknown as RootState } as AppStore);
  session.updateTokens.mockReset();
  session.handleExpiredRefreshToken.mockReset();
  Object.assign(AuthenticationManager, {
    ...session,
    getTokens: async () => ({
      authorisationToken: await storage.get('authToken'),
      refreshToken: await storage.get('refresh'),
    }),
  });
});

const createHttp = () => createHttpService(storage, BASE);
const sentTo = (url: string) => sent.filter(request => request.url === url);

/** A mock API that accepts only the given token and responds to refresh requests. */
function acceptOnly(token: string, refreshed: object): typeof response {
  return ({ url, headers, body }) => {
    if (url === REFRESH) return { json: refreshed };
    if (headers.Authorization !== `Bearer ${token}`) return { status: 401, json: {} };
    return { json: { echo: body } };
  };
}

test('fifty requests with an expired token trigger one refresh, and each succeeds with its own body', async () => {
  const renew = acceptOnly('new', { authorisationToken: 'new', refreshToken: 'refresh-2' });
  // Responses arrive out of order, some long after the refresh.
  response = async request => {
    for (let turns = (sent.length * 7) % 20; turns > 0; turns -= 1) await flushPromises();
    return renew(request);
  };
  const http = createHttp();
  const bodies = Array.from({ length: 50 }, (_, id) => ({ id }));
  const results = await Promise.all(bodies.map(body => http.post('/same', body)));

  expect(sentTo(REFRESH)).toHaveLength(1);
  expect(results.map(result => result.parsedData)).toEqual(
    bodies.map(body => ({ echo: JSON.stringify(body) })),
  );
  expect(sentTo(`${BASE}/same`)).toHaveLength(100);
  expect(await storage.get('authToken')).toBe('new');
  expect(await storage.get('refresh')).toBe('refresh-2');
});

test('a refresh waits for the start-up request, which replaces the same pair', async () => {
  const pair = { authorisationToken: 'new', refreshToken: 'refresh-2' };
  void protectedStore.runExclusively(async () => {
    for (let turns = 20; turns > 0; turns -= 1) await flushPromises();
    await storage.set('authToken', pair.authorisationToken);
    await storage.set('refresh', pair.refreshToken);
  });
  expect(await createHttp().refresh()).toEqual({ parsedData: pair });
  expect(sent).toEqual([]);
});

test('a refresh that ends while another caller reads the stored tokens is not repeated', async () => {
  response = acceptOnly('new', { authorisationToken: 'new', refreshToken: 'refresh-2' });
  const http = createHttp();
  const options = { headers: { Authorization: 'Bearer old' } };
  const first = http.refresh(options);
  // The second caller gets the old pair, but only after the first has replaced it.
  const readSlowly = (value: string) => () => first.then(() => value);
  jest
    .spyOn(storage, 'get')
    .mockImplementationOnce(readSlowly('old'))
    .mockImplementationOnce(readSlowly('refresh-1'));
  const { parsedData } = await http.refresh(options);

  expect(sentTo(REFRESH)).toHaveLength(1);
  expect(parsedData).toEqual({ authorisationToken: 'new', refreshToken: 'refresh-2' });
});

test('a refresh targets the realm that issued the token and leaves the rest of the request unchanged', async () => {
  await storage.set('refresh', makeToken({ aud: ['qor.second', 'other'] }));
  response = acceptOnly('new', { authorisationToken: 'new' });
  await createHttp().refresh();
  expect(sent).toEqual([
    {
      url: REFRESH,
      method: 'POST',
      timeout: 10_000,
      body: JSON.stringify({ refreshToken: await storage.get('refresh') }),
      headers: {
        Authorization: 'Bearer old',
        'Content-Type': 'application/json',
        Realm: 'qor.second',
        app: 'norv',
        'x-api-key': 'key',
        'x-app-var': expect.any(String),
      },
    },
  ]);
});

describe('a refresh', () => {
  const [old, next] = ['old', 'new'].map(jti => makeToken({ jti }));

  test.each([
    ['replaces both tokens', { authorisationToken: next, refreshToken: next }, next, next],
    ['keeps a token that the response lacks', { authorisationToken: next }, next, old],
    ['keeps a good refresh token', { authorisationToken: next, refreshToken: '<br>' }, next, old],
    ['keeps a good token', { authorisationToken: '<br>', refreshToken: next }, old, next],
    ['keeps both', { authorisationToken: { token: next }, refreshToken: 7 }, old, old],
  ])('%s', async (_name, json, authorisationToken, refreshToken) => {
    await storage.set('authToken', old ?? '');
    await storage.set('refresh', old ?? '');
    response = () => ({ json });
    await createHttp()
      .refresh()
      .catch(() => undefined);
    expect([await storage.get('authToken'), await storage.get('refresh')]).toEqual([
      authorisationToken,
      refreshToken,
    ]);
  });
});

test('a refresh does not undo a sign-out that completes while it is in flight', async () => {
  response = async request => {
    if (request.url !== REFRESH) return { status: 401, json: { messages: ['expired'] } };
    await storage.set('authToken', '');
    await storage.set('refresh', '');
    return { json: { authorisationToken: 'new', refreshToken: 'refresh-2' } };
  };
  await expect(createHttp().get('/mine')).rejects.toMatchObject({ messages: ['expired'] });
  expect(await storage.get('authToken')).toBe('');
  expect(sentTo(`${BASE}/mine`)).toHaveLength(1);
});

test('retries a request sent with an already replaced token without a refresh', async () => {
  response = async request => {
    await storage.set('authToken', 'new');
    return acceptOnly('new', {})(request);
  };
  await createHttp().get('/late');
  expect(sent.map(({ headers }) => headers.Authorization)).toEqual(['Bearer old', 'Bearer new']);
});

test.each([
  ['a wrong password', { useAuth: false }, 'refresh-1'],
  ['a token that nothing can renew', {}, ''],
])('%s triggers no refresh', async (_name, options, refreshToken) => {
  await storage.set('refresh', refreshToken);
  response = () => ({ status: 401, json: { code: 7 } });
  await expect(createHttp().post('/login', {}, options)).rejects.toMatchObject({ code: 7 });
  expect(sent).toHaveLength(1);
});

test('a wrong password sent with the stored token is not sent again', async () => {
  response = () => ({ status: 401, json: { messages: ['failedAuthentication'] } });
  await expect(createHttp().post('/login', {})).rejects.toBeDefined();
  expect(sent).toHaveLength(1);
});

test.each([
  ['that is refused ends the session', { status: 401, json: {} }, 1],
  ['without a response leaves the session', undefined, 0],
  ['that is one too many leaves the session', { status: 429, json: {} }, 0],
  ['during a restart of the API leaves the session', { status: 503, json: {} }, 0],
  ['that brings no token leaves the session', { json: {} }, 0],
])('a refresh %s', async (_name, refreshResponse, times) => {
  response = ({ url }) => {
    if (url !== REFRESH) return { status: 401, json: { messages: ['mine'] } };
    if (!refreshResponse) throw new Error('Failed to fetch');
    return refreshResponse;
  };
  // The waiting request rejects with its own original error.
  await expect(createHttp().get('/mine')).rejects.toMatchObject({
    messages: ['mine'],
    response: { url: `${BASE}/mine` },
  });
  await flushPromises();
  expect(session.handleExpiredRefreshToken).toHaveBeenCalledTimes(times);
});

test("requests that end with a member's session bring no alert of their own", async () => {
  user = { sub: 'ann' };
  await storage.set('authToken', makeToken(user));
  response = () => ({ status: 401, json: {} });
  const failure = await createHttp()
    .get('/mine')
    .catch((error: unknown) => error);
  expect(isUserChanged(failure)).toBe(true);
});

test('a rejected refresh from an ended session does not affect the next session', async () => {
  response = async ({ url }) => {
    if (url === REFRESH) await storage.set('refresh', 'of the next user');
    return { status: 401, json: {} };
  };
  await expect(createHttp().get('/mine')).rejects.toBeDefined();
  await flushPromises();
  expect(session.handleExpiredRefreshToken).not.toHaveBeenCalled();
});

test('a third-party host gets none of our headers and cannot replace our tokens', async () => {
  await storage.set('device-id', 'device');
  response = () => ({
    json: { authorisationToken: 'theirs', deviceId: 'theirs' },
    headers: { replacementauthorisation: 'theirs', 'outside-region': 'VPN' },
  });
  const http = createHttp();
  await http.get('https://api.example.com.evil.test/api/v2/x', { headers: { Accept: 'x' } });
  await http.get('http://api.example.com/api/v2/x', { headers: { Accept: 'x' } });
  for (const { headers } of sent) {
    expect(headers).toEqual({ Accept: 'x', 'Accept-Language': 'en-US' });
  }
  expect(session.updateTokens).not.toHaveBeenCalled();
  expect(await storage.get('device-id')).toBe('device');
});

test('a service that the build names gets our headers on a host of its own', async () => {
  const http = createHttp();
  await http.get('https://search.example/v1/search');
  await http.post('https://beacons.example/v1/beacon', {});
  for (const { headers } of sent) {
    expect(headers).toMatchObject({ Authorization: 'Bearer old', 'x-api-key': 'key' });
  }
});

test('sends the device id from a sign-in response with later requests', async () => {
  const http = createHttp();
  response = () => ({ json: { deviceId: 'without a token' } });
  await http.post('/login', {});
  expect(await storage.get('device-id')).toBeNull();
  response = () => ({ json: { authentication: { deviceId: 'device', authorisationToken: 'a' } } });
  await http.post('/login', {});
  await http.get('/next');
  expect(sent.at(-1)?.headers['x-device-id']).toBe('device');
});

test('a replacement token keeps the stored refresh token', async () => {
  response = () => ({ json: {}, headers: { replacementauthorisation: 'better' } });
  await createHttp().get('/x');
  expect(session.updateTokens).toHaveBeenCalledWith({
    authorisationToken: 'better',
    refreshToken: 'refresh-1',
  });
});

test('a replacement token that arrives after a sign-out is dropped', async () => {
  response = async () => {
    await storage.set('authToken', '');
    return { json: {}, headers: { replacementauthorisation: 'better' } };
  };
  await createHttp().get('/x');
  expect(session.updateTokens).not.toHaveBeenCalled();
});

test.each<[string, TestResponse, Partial<RequestError>]>([
  [
    'JSON',
    { status: 404, json: { messages: ['gone'], response: 'theirs' } },
    { messages: ['gone'], response: expect.objectContaining({ status: 404 }) },
  ],
  [
    'JSON and its character set',
    {
      status: 401,
      json: { messages: ['failedAuthentication'] },
      headers: { 'content-type': 'application/json; charset=utf-8' },
    },
    { messages: ['failedAuthentication'] },
  ],
  ['text', { status: 500, text: 'Oops' }, { parsedData: 'Oops' }],
  [
    'broken JSON',
    { status: 500, text: '{', headers: { 'content-type': 'application/json' } },
    { parsedData: {} },
  ],
  [
    'no record in its JSON',
    { status: 500, text: 'null', headers: { 'content-type': 'application/json' } },
    { parsedData: null, response: expect.objectContaining({ status: 500 }) },
  ],
])('a failure with %s exposes the error from the API', async (_name, failure, expected) => {
  response = () => failure;
  await expect(createHttp().get('/x')).rejects.toMatchObject(expected);
});

test('a network failure has the same message on every platform', async () => {
  response = () => {
    throw new TypeError('Load failed');
  };
  const failure = { message: 'Network request failed' };
  await expect(createHttp().get('/x')).rejects.toMatchObject({
    response: failure,
    parsedData: failure,
  });
  await expect(createHttp().get('/x', { useErrorMiddlewares: false })).rejects.toThrow(
    failure.message,
  );
});

test.each<[string, TestResponse, unknown]>([
  ['JSON that a file host labels as text', { text: '{"a":1}' }, { a: 1 }],
  ['text that happens to be a number', { text: '12' }, '12'],
  ['no body', { text: '' }, {}],
])('decodes %s', async (_name, file, expected) => {
  response = () => file;
  expect((await createHttp().get('/x')).parsedData).toEqual(expected);
});

test('cuts texts that would freeze the screen, and leaves the rest of the response', async () => {
  const [long, short] = ['x'.repeat(1_000_000), 'y'.repeat(100_000)];
  response = () => ({ json: { list: [long, { title: long, body: short }], count: 1, none: null } });
  const { parsedData } = await createHttp().get('/x');
  const cut = long.slice(0, 100_000);
  expect(parsedData).toEqual({ list: [cut, { title: cut, body: short }], count: 1, none: null });
});

test('applies request options', async () => {
  const http = createHttp();
  await http.get('/list', { queryParams: { id: ['a b', 2], none: undefined, q: 'x&y' } });
  await http.post('/form', 'a=b', {
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
  });
  await http.post('/put', { a: 1 }, { method: 'PUT' });
  await http.post('/pin', '');
  await http.get('/bare', { middlewares: [next => (url, options) => next(`x:${url}`, options)] });
  expect(sent).toMatchObject([
    { url: `${BASE}/list?id=a%20b&id=2&q=x%26y`, method: 'GET' },
    { body: 'a=b', headers: { 'content-type': 'application/x-www-form-urlencoded' } },
    { method: 'PUT', body: '{"a":1}', headers: { 'Content-Type': 'application/json' } },
    { body: '', headers: { 'Content-Type': 'application/json' } },
    { url: 'x:/bare', headers: {} },
  ]);
  expect(sent[1]?.headers).not.toHaveProperty('Content-Type');
});

describe('when the user changes during a request', () => {
  const ann = { sub: 'ann', pro: { id: 'adult' } };

  test.each([
    ['a sign-out', ann, undefined, true],
    ['a sign-in as someone else', ann, { sub: 'bob' }, true],
    ['a profile switch', ann, { ...ann, pro: { id: 'child' } }, true],
    ['a new token for the same profile', ann, { ...ann }, false],
    ["a guest's sign-in", { sub: 'guest', gue: true }, ann, false],
  ])('%s', async (_name, before, after, isDropped) => {
    user = before;
    response = () => {
      user = after;
      return { json: {} };
    };
    const request = createHttp().get('/preferences');
    expect(await request.then(() => false, isUserChanged)).toBe(isDropped);
  });

  test.each([
    ['a member', ann, { sub: 'bob' }, true],
    ['a child', ann, { ...ann, pro: { id: 'child' } }, true],
    ['a guest', { sub: 'guest', gue: true }, ann, true],
    ['a guest whose token was replaced', { sub: '1', gue: true }, { sub: '2', gue: true }, false],
  ])('another tab cannot make %s send its token', async (_name, before, after, isDropped) => {
    user = before;
    await storage.set('authToken', makeToken(after));
    const request = createHttp().delete('/account');
    expect(await request.then(() => false, isUserChanged)).toBe(isDropped);
    expect(sent).toHaveLength(isDropped ? 0 : 1);
  });

  test.each([
    ['the request', `${BASE}/account`],
    ['the token refresh', REFRESH],
  ])('never retries as the user who signed in during %s', async (_name, slowUrl) => {
    user = ann;
    const respond = acceptOnly('of-bob', { authorisationToken: 'new' });
    response = async request => {
      if (request.url === slowUrl) {
        user = { sub: 'bob' };
        await storage.set('authToken', 'of-bob');
        await storage.set('refresh', 'refresh-of-bob');
      }
      return respond(request);
    };
    expect(await createHttp().delete('/account').catch(isUserChanged)).toBe(true);
    expect(sentTo(`${BASE}/account`)).toHaveLength(1);
  });
});
