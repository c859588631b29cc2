import { DynamicModules } from '#/analytics/DynamicModules';
import { socialSignIn } from '#/platform/socialSignIn';
import type { AppleWebRequest, AppleWebSignIn } from '#/platform/socialSignIn/types';
import { makeToken } from '#/testing/makeToken';
import { AuthApi } from './AuthApi';

jest.mock('#/platform/crypto', () => ({
  crypto: {
    randomId: () => 'f81d4fae-7dec-11d0-a765-00a0c91e6bf6',
    sha256: async (text: string) => `hash of ${text}`,
  },
}));

const apple = {
  name: 'APPLE_ID',
  clientId: 'app.signinwithapple',
  callbackUri: 'https://x.example',
};

function appleResponse(change: (request: AppleWebRequest) => object): void {
  const signIn: AppleWebSignIn['signIn'] = async request => ({
    code: 'code',
    identityToken: makeToken({ sub: 'apple-ann', nonce: request.nonce }),
    nonce: request.nonce,
    state: request.state,
    ...change(request),
  });
  socialSignIn.appleWeb = { signIn };
}

describe('Sign in with Apple on the web', () => {
  it('returns the payload that the API needs to identify the user', async () => {
    appleResponse(() => ({}));
    const payload = await AuthApi.signInWithApple(apple);
    expect(payload).toMatchObject({
      clientId: 'app.signinwithapple',
      code: 'code',
      userId: 'apple-ann',
    });
    expect(payload.nonce).toMatch(/^\d{1,16}$/);
  });

  it('passes Firebase the raw nonce, whose hash is in the token', async () => {
    let sent = '';
    appleResponse(({ nonce }) => {
      sent = nonce;
      return { identityToken: makeToken({ nonce: `hash of ${nonce}` }) };
    });
    const payload = await AuthApi.signInWithApple({ ...apple, name: 'FIREBASE_APPLE' });
    expect(payload.nonce).toBe(sent);
  });

  it.each([
    ['notAuthorized', { state: 'of another request' }],
    ['notAuthorized', { identityToken: makeToken({ nonce: 'replayed' }) }],
    ['missingNonce', { identityToken: makeToken({ sub: 'apple-ann' }) }],
    ['missingIdToken', { identityToken: undefined }],
    ['missingCode', { code: '' }],
  ])('fails with %s for %j', async (reason, change) => {
    appleResponse(() => change);
    await expect(AuthApi.signInWithApple(apple)).rejects.toThrow(reason);
  });
});

describe('Google and Facebook', () => {
  /** Like the SDK, returns the previous user's account until that has signed out. */
  const google = (signIn: () => Promise<object>, hasPlayServices = async () => true) => {
    let account: object | undefined = { idToken: "another user's" };
    const GoogleSignin = {
      configure: jest.fn(),
      hasPlayServices,
      revokeAccess: jest.fn(),
      signIn: async () => account ?? signIn(),
      signOut: async () => {
        account = undefined;
      },
    };
    const statusCodes = { SIGN_IN_CANCELLED: 'SIGN_IN_CANCELLED' };
    jest.spyOn(DynamicModules, 'google').mockReturnValue({ GoogleSignin, statusCodes });
  };
  const facebook = (isCancelled: boolean, getCurrentAccessToken = jest.fn()) => {
    const logInWithPermissions = async () => ({ isCancelled });
    jest.spyOn(DynamicModules, 'facebook').mockReturnValue({
      LoginManager: { logInWithPermissions, logOut: jest.fn() },
      AccessToken: { getCurrentAccessToken },
    });
    return getCurrentAccessToken;
  };

  it('returns an empty user id when Google returns none', async () => {
    google(async () => ({ idToken: 'token' }));
    await expect(AuthApi.signInWithGoogle()).resolves.toEqual({ idToken: 'token', userId: '' });
  });

  it('rethrows a Google error with its cancellation code', async () => {
    const cancelled = Object.assign(new Error('closed'), { code: 'SIGN_IN_CANCELLED' });
    google(() => Promise.reject(cancelled));
    await expect(AuthApi.signInWithGoogle()).rejects.toBe(cancelled);
  });

  it('rejects with the reason why Google sign-in is unavailable', async () => {
    google(
      async () => ({}),
      () => Promise.reject(new Error('outdated')),
    );
    await expect(AuthApi.signInWithGoogle()).rejects.toThrow('playServicesUnavailable');
    jest.spyOn(DynamicModules, 'google').mockReturnValue(undefined);
    await expect(AuthApi.signInWithGoogle()).rejects.toThrow('featureNotSupported');
  });

  it('reads no token when the Facebook dialog is cancelled or the SDK is missing', async () => {
    const getToken = facebook(true);
    await expect(AuthApi.signInWithFacebook()).rejects.toThrow('AUTH_USER_CANCELLED');
    expect(getToken).not.toHaveBeenCalled();
    jest.spyOn(DynamicModules, 'facebook').mockReturnValue({});
    await expect(AuthApi.signInWithFacebook()).rejects.toThrow('AUTH_USER_CANCELLED');
  });

  it('returns the Facebook token and user id', async () => {
    facebook(false, jest.fn().mockResolvedValue({ accessToken: 'token', userID: '7' }));
    await expect(AuthApi.signInWithFacebook()).resolves.toEqual({ code: 'token', userId: '7' });
  });
});
