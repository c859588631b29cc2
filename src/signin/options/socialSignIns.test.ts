import { DynamicModules } from '#/analytics/DynamicModules';
import { callErrorAlert } from '#/components/alerts/alerts';
import { createFlow, deleteFlow } from '#/session/authentication/createFlow';
import { session } from '#/session/session';
import { AuthApi } from '#/session/social/AuthApi';
import { setupTestSession } from '#/testing/setupTestSession';
import { runSocialSignIn, SOCIAL_SIGN_INS } from './socialSignIns';

jest.mock('#/components/alerts/alerts');
jest.mock('#/session/authentication/createFlow');

const provider = { name: 'any' };
const credential = {
  clientId: 'app',
  code: 'code',
  idToken: 'id',
  identityToken: 'jwt',
  nonce: 'n',
};
const APPLE = ['signInWithApple', new Error('error 1001')] as const;
const FACEBOOK = ['signInWithFacebook', new Error('AUTH_USER_CANCELLED')] as const;
const GOOGLE = ['signInWithGoogle', { code: 'CANCELLED' }] as const;

let handOver: jest.SpyInstance;
beforeEach(() => {
  jest.resetAllMocks();
  setupTestSession();
  handOver = jest.spyOn(session, 'loginOrNavigateToLinking').mockResolvedValue();
  jest
    .spyOn(DynamicModules, 'google')
    .mockReturnValue({ statusCodes: { SIGN_IN_CANCELLED: 'CANCELLED' } } as never);
});

describe.each([
  ['APPLE_ID', ...APPLE, credential, 'socialAuthentication'],
  ['FACEBOOK', ...FACEBOOK, credential, 'socialAuthentication'],
  ['GOOGLE', ...GOOGLE, credential, 'socialAuthentication'],
  ['FIREBASE_APPLE', ...APPLE, { providerId: 'apple.com', token: 'jwt', secret: 'n' }, 'firebase'],
  [
    'FIREBASE_FACEBOOK',
    ...FACEBOOK,
    { providerId: 'facebook.com', token: 'code', secret: '' },
    'firebase',
  ],
  ['FIREBASE_GOOGLE', ...GOOGLE, { providerId: 'google.com', token: 'id', secret: '' }, 'firebase'],
] as const)('%s', (name, method, cancellation, socialPayload, context) => {
  const social = SOCIAL_SIGN_INS[name];

  it('hands the credential over only once the flow is stored', async () => {
    let storeFlow = () => {};
    jest.mocked(createFlow).mockReturnValue(
      new Promise(resolve => {
        storeFlow = resolve;
      }),
    );
    jest.spyOn(AuthApi, method).mockResolvedValue(credential);
    const done = runSocialSignIn(social, 'screen', provider);
    await new Promise(resolve => setImmediate(resolve));
    expect(handOver).not.toHaveBeenCalled();
    storeFlow();
    await done;
    expect(handOver).toHaveBeenCalledWith('screen', {
      flowId: social.flowId,
      provider,
      socialPayload,
    });
  });

  it('deletes the flow, and alerts unless the user cancelled', async () => {
    jest
      .spyOn(AuthApi, method)
      .mockRejectedValueOnce(cancellation)
      .mockRejectedValueOnce(new Error('down'));
    await runSocialSignIn(social, 'screen', provider);
    expect(callErrorAlert).not.toHaveBeenCalled();
    jest.spyOn(DynamicModules, 'google').mockReturnValue(undefined);
    await runSocialSignIn(social, 'screen', provider);
    expect(callErrorAlert).toHaveBeenCalledWith(expect.anything(), context);
    expect(deleteFlow).toHaveBeenCalledTimes(2);
  });
});
