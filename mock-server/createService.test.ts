import { setupTestClient, type TestClient } from './setupTestClient';

let client: TestClient;
beforeEach(async () => {
  client = await setupTestClient();
});
afterEach(() => client.service.close());

const post = (path: string, body: unknown) => client.call(path, { method: 'POST', body });

describe('the session', () => {
  it('is required for content, with a 401 in the format that the app expects', async () => {
    const response = await client.call('/api/v4/content/home');
    expect(response.status).toBe(401);
    expect(response.headers['content-type']).toBe('application/json');
    expect(response.data.messages).toEqual(['Not authorised']);
  });

  it('is renewed with a single-use refresh token', async () => {
    const { refreshToken } = (await client.signIn('fan@vantor.example')).data;
    client.service.accounts.expireTokens();
    expect((await client.call('/api/v2/user/profile')).status).toBe(401);

    const renewed = await post('/api/v2/token/refresh', { refreshToken });
    const headers = { authorization: `Bearer ${renewed.data.authorisationToken}` };
    expect((await client.call('/api/v2/user/profile', { headers })).data.contactEmail).toBe(
      'fan@vantor.example',
    );
    expect((await post('/api/v2/token/refresh', { refreshToken })).status).toBe(401);
  });

  it('is rejected with a forged token or in another realm', async () => {
    const { authorisationToken } = (await client.signIn('free@vantor.example')).data;
    const [header, , signature] = authorisationToken.split('.');
    const claims = Buffer.from('{"sub":"user-fan","aud":["qor.vantor"],"exp":9999999999}');
    const forged = `${header}.${claims.toString('base64url')}.${signature}`;
    const attempts: Record<string, string>[] = [
      { authorization: `Bearer ${forged}` },
      { authorization: `Bearer ${authorisationToken}`, realm: 'qor.second' },
    ];
    for (const headers of attempts) {
      expect((await client.call('/api/v2/user/profile', { headers })).status).toBe(401);
    }
  });

  it('survives a server restart', async () => {
    const { authorisationToken } = (await client.signIn()).data;
    await client.service.close();
    client = await setupTestClient();
    const headers = { authorization: `Bearer ${authorisationToken}` };
    expect((await client.call('/api/v4/content/news', { headers })).status).toBe(200);
  });
});

it('issues a replacement token as soon as an account is upgraded', async () => {
  await client.signIn('free@vantor.example');
  expect((await client.call('/api/v2/user/profile')).headers['replacementauthorisation']).toBe(
    undefined,
  );
  const account = client.service.accounts.findByEmail('free@vantor.example');
  if (account) account.plan = 'MEMBER';
  const { headers } = await client.call('/api/v2/user/profile');
  const [, claims = ''] = String(headers['replacementauthorisation']).split('.');
  expect(JSON.parse(Buffer.from(claims, 'base64url').toString()).plan).toBe('MEMBER');
});

describe('the init endpoint', () => {
  const start = (tokens: string, realm = 'qor.vantor') =>
    client.call('/api/v1/init?pk=language', {
      headers: { authorization: `Mixed ${tokens}`, realm, 'accept-language': 'ar-AE' },
    });

  it('creates a guest for a caller without a session if the realm allows guests', async () => {
    expect((await start('null null')).data.authentication.refreshToken).toBeTruthy();
    expect((await start(' ')).data.authentication.refreshToken).toBeTruthy();
    expect((await start(' ', 'qor.second')).data.authentication).toBeUndefined();
  });

  it('keeps a valid token pair and refreshes an expired one', async () => {
    const { authorisationToken, refreshToken } = (await client.signIn('fan@vantor.example')).data;
    const pair = `${authorisationToken} ${refreshToken}`;
    expect((await start(pair)).data.authentication).toBeUndefined();
    client.service.accounts.expireTokens();
    const { authentication } = (await start(pair)).data;
    const [, claims] = authentication.authorisationToken.split('.');
    expect(JSON.parse(Buffer.from(claims, 'base64url').toString()).sub).toBe('user-fan');
  });

  it('uses the requested language only if the realm offers it', async () => {
    expect((await start('', 'qor.second')).data.labels.selected_locale).toBe('ar_AE');
    expect((await start('', 'qor.vantor')).data.labels.selected_locale).toBe('en_US');
  });
});

it('allows CORS requests from any origin and exposes the needed headers', async () => {
  const asked = await client.call('/api/v4/content/home', {
    method: 'OPTIONS',
    headers: {
      origin: 'http://localhost:3000',
      'access-control-request-method': 'GET',
      'access-control-request-headers': 'authorization,x-app-var,x-device-id',
    },
  });
  expect(asked.status).toBe(204);
  expect(asked.headers['access-control-allow-headers']).toBe('authorization,x-app-var,x-device-id');

  const response = await client.call('/api/v4/content/home', { headers: { origin: 'http://a.b' } });
  expect(response.headers['access-control-expose-headers']).toBe(
    'ReplacementAuthorisation,outside-region,request-id',
  );
});

it('closes the control routes to web pages', async () => {
  const response = await client.call('/control/requests', { headers: { origin: 'http://a.b' } });
  expect(response.status).toBe(403);
  expect(response.headers['access-control-allow-origin']).toBeUndefined();
});

describe('access', () => {
  it.each([
    [
      undefined,
      { OPEN: 'GRANTED', SIGNED_IN: 'GRANTED_ON_SIGN_IN', MEMBERS: 'GRANTED_ON_SIGN_IN' },
    ],
    ['free@vantor.example', { OPEN: 'GRANTED', SIGNED_IN: 'GRANTED', MEMBERS: 'DENIED' }],
    ['fan@vantor.example', { OPEN: 'GRANTED', SIGNED_IN: 'GRANTED', MEMBERS: 'GRANTED' }],
  ])('matches the plan of %s', async (email, expected) => {
    await client.signIn(email);
    const { videos } = client.service.getCatalogue('qor.vantor');
    for (const [access, level] of Object.entries({ ...expected, ELSEWHERE: 'GEOBLOCKED' })) {
      const video = videos.find(known => known.access === access);
      const response = await client.call(`/api/v2/vod/${video?.id}`);
      expect([access, response.data.accessLevel]).toEqual([access, level]);
    }
  });
});
