import type { AppDispatch } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import type { AuthenticationProvider } from '#/session/types';
import { AdobeActions } from './actions';
import { AdobeApi } from './api';
import { adobeReducer } from './reducer';
import type { AdobeState } from './types';

const pass = 'https://pass.example';
const service = 'https://service.example/api/v3';
const provider: AuthenticationProvider = {
  name: 'ADOBE_DCR',
  baseUri: pass,
  requestorId: 'club',
  redirectUri: 'https://app.example/done?a=b&c=d',
  softwareStatement: 'statement',
  version: 'V2',
};

const get = jest.fn();
const post = jest.fn();
let storage: MemoryStorageProvider;
let state: AdobeState;

/** Runs thunks and reduces actions, like the store. */
const dispatch = ((action: unknown) => {
  if (typeof action === 'function') return action(dispatch);
  state = adobeReducer(state, action as { type: string });
  return action;
}) as AppDispatch;

function response(responses: Record<string, unknown>) {
  const respond = async (url: string) => {
    if (!(url in responses)) throw new Error(`No answer for ${url}`);
    return { parsedData: responses[url] };
  };
  get.mockImplementation(respond);
  post.mockImplementation(respond);
}

const registration = {
  [`${pass}/o/client/register`]: {
    client_id: 'id',
    client_secret: 'a+b&c',
    grant_types: ['client_credentials'],
  },
};

beforeEach(() => {
  get.mockReset();
  post.mockReset();
  storage = new MemoryStorageProvider();
  state = adobeReducer(undefined, { type: '' });
  DependencyManager.instance = {
    httpService: { baseUrl: 'https://service.example/api/v2', get, post },
    storageService: storage,
  } as unknown as DependencyManager;
});

const countRegistrations = () =>
  post.mock.calls.filter(([url]) => url.endsWith('/o/client/register')).length;

test('registers the client once per API version, and again after sign-out', async () => {
  response(registration);
  const register = (version: string) =>
    dispatch(AdobeActions.registerAdobeDcrClient({ ...provider, version }));
  await register('V1');
  const client = await register('V1');
  expect(client).toEqual({
    clientId: 'id',
    clientGrantType: 'client_credentials',
    clientSecret: 'a+b&c',
  });
  expect(countRegistrations()).toBe(1);
  await register('V2');
  expect(countRegistrations()).toBe(2);
  await dispatch(AdobeActions.clearAdobeDcrClientData());
  await register('V2');
  expect(countRegistrations()).toBe(3);
});

test('returns V2 TV providers as is and unwraps V1 providers', async () => {
  const mvpd = { id: 'tv', displayName: 'TV', logoUrl: 'logo' };
  response({
    ...registration,
    [`${pass}/o/client/token`]: { access_token: 'access' },
    [`${pass}/api/v2/club/configuration`]: { requestor: { mvpds: [mvpd] } },
    [`${pass}/api/v1/config/club`]: {
      requestor: {
        mvpds: {
          mvpd: [{ id: { value: 'tv' }, displayName: { value: 'TV' }, logoUrl: { value: 'logo' } }],
        },
      },
    },
  });
  await dispatch(AdobeActions.fetchAdobeDcrMVPDs(provider));
  expect(state).toMatchObject({ isFetching: false, mvpds: [mvpd] });
  // A secret may contain any character, so it must be escaped in the form body.
  expect(post).toHaveBeenLastCalledWith(
    `${pass}/o/client/token`,
    'client_id=id&client_secret=a%2Bb%26c&grant_type=client_credentials',
    expect.objectContaining({ useAuth: false }),
  );
  expect(get.mock.calls[0]?.[1].headers.Authorization).toBe('Bearer access');

  await dispatch(AdobeActions.fetchAdobeDcrMVPDs({ ...provider, version: 'V1' }));
  expect(state.mvpds).toEqual([mvpd]);

  await dispatch(AdobeActions.fetchAdobeDcrMVPDs({ ...provider, version: 'V3' }));
  expect(state).toMatchObject({
    error: { message: 'unsupported provider version' },
    isFetching: false,
    mvpds: [mvpd],
  });
});

test('builds the sign-in page URL', async () => {
  response({
    [`${pass}/o/client/token`]: { access_token: 'access' },
    [`${pass}/api/v2/club/sessions`]: { url: '/sign-in/1' },
    [`${service}/adobe/regcode`]: { accessToken: 'access', code: 'CODE' },
  });
  expect(await AdobeApi.getAdobeWebviewUrl(provider, 'tv', 'ann')).toBe(`${pass}/sign-in/1`);
  expect(post.mock.calls.at(-1)).toEqual([
    `${pass}/api/v2/club/sessions`,
    `mvpd=tv&domainName=${pass}&redirectUrl=https://app.example/done?a=b%26c=d`,
    {
      useAuth: false,
      headers: expect.objectContaining({ 'AP-Device-Identifier': 'fingerprint YW5u' }),
    },
  ]);

  const old = { ...provider, version: 'V1', redirectUri: 'https://app.example/done' };
  expect(await AdobeApi.getAdobeWebviewUrl(old, 'tv', '')).toBe(
    `${pass}/api/v1/authenticate?requestor_id=club&mso_id=tv&domain_name=${pass}` +
      '&noflash=true&reg_code=CODE&redirect_url=https://app.example/done',
  );
  await expect(
    AdobeApi.getAdobeWebviewUrl({ ...provider, requestorId: undefined, resourceId: 'x' }, 'tv', ''),
  ).rejects.toThrow('AuthenticationProvider is missing request params');
});

test('tries the token exchange at most twice', async () => {
  const tokens = { authorisationToken: 'a', refreshToken: 'r' };
  const login = (retry: boolean, from = provider) =>
    dispatch(AdobeActions.loginWithAdobeDcr(retry, from, 'tv'));
  response({ [`${service}/adobe/token`]: tokens });
  post.mockRejectedValueOnce(new Error('busy'));
  await expect(login(true)).resolves.toEqual(tokens);
  post.mockRejectedValueOnce(new Error('busy'));
  await expect(login(false)).rejects.toThrow('busy');
  await expect(login(true, { name: 'ADOBE_DCR' })).rejects.toThrow(
    'AdobeDCRProvider is missing requestorId',
  );
});
