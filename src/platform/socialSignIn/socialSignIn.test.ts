import type { SocialSignIn } from './types';

const mockUnsubscribe = jest.fn();
const mockConfigure = jest.fn();

jest.mock('#/platform/settings', () => ({ settings: { switches: { APPLE_LOGIN_ENABLED: true } } }));
jest.mock('@invertase/react-native-apple-authentication', () => ({
  appleAuth: {
    Operation: { LOGIN: 1 },
    Scope: { EMAIL: 0, FULL_NAME: 1 },
    State: { AUTHORIZED: 1 },
    performRequest: async () => ({ user: 'ann', authorizationCode: 'code', identityToken: null }),
    getCredentialStateForUser: async (user: string) => (user === 'ann' ? 1 : 0),
    onCredentialRevoked: () => mockUnsubscribe,
  },
  appleAuthAndroid: {
    isSupported: true,
    ResponseType: { ALL: 'ALL' },
    Scope: { ALL: 'ALL' },
    configure: mockConfigure,
    signIn: async () => ({ code: 'code', id_token: 'token', nonce: '1', state: '2' }),
  },
}));

function load(os: string): SocialSignIn {
  jest.resetModules();
  require('react-native').Platform.OS = os;
  return require('./index').socialSignIn;
}

it('signs in natively on iOS', async () => {
  const { apple, appleWeb } = load('ios');
  expect(appleWeb).toBeUndefined();
  await expect(apple?.signIn()).resolves.toEqual({ user: 'ann', code: 'code' });
  await expect(apple?.isAuthorized('ann')).resolves.toBe(true);
  await expect(apple?.isAuthorized('bob')).resolves.toBe(false);
});

it('ends a revocation subscription that is removed before the SDK has loaded', async () => {
  load('ios').apple?.onRevoked(jest.fn()).remove();
  await new Promise(setImmediate);
  expect(mockUnsubscribe).toHaveBeenCalledTimes(1);
});

it('signs in through the web page on Android', async () => {
  const request = { clientId: 'app', redirectUrl: 'https://x.test', nonce: '1', state: '2' };
  await expect(load('android').appleWeb?.signIn(request)).resolves.toEqual({
    code: 'code',
    identityToken: 'token',
    nonce: '1',
    state: '2',
  });
  expect(mockConfigure.mock.lastCall[0]).toMatchObject({
    redirectUri: 'https://x.test',
    nonce: '1',
  });
});
