import { DependencyManager } from '#/realm/DependencyManager';
import { FlowId } from '#/session/vocabulary';
import { AuthenticationApi as Api, getAuthorizationHeaders } from './api';

const BASE = 'https://service.example/api/v2';
const send = jest.fn(async (..._request: unknown[]) => ({ parsedData: { refreshToken: 'r' } }));

beforeEach(() => {
  send.mockClear();
  const httpService = {
    baseUrl: BASE,
    get: (...request: unknown[]) => send('GET', ...request),
    post: (...request: unknown[]) => send('POST', ...request),
    put: (...request: unknown[]) => send('PUT', ...request),
  };
  DependencyManager.instance = { httpService } as unknown as DependencyManager;
});

const provider = { name: 'ID' };
const guestless = { useAuth: false };

it.each<[string, () => Promise<unknown>, unknown[]]>([
  ['a guest', () => Api.loginAsGuest(), ['POST', '/login/guest/checkin', undefined, guestless]],
  [
    'a one-time code',
    () => Api.loginWithOTP({ anchor: 'a', pin: '1' }),
    [
      'POST',
      'https://service.example/api/v1/token/alt/otp/login',
      { anchor: 'a', pin: '1' },
      guestless,
    ],
  ],
  [
    'the code of one web sign-in',
    () => Api.exchangeGigyaToken('client', { authorisationCode: 'code' }),
    ['POST', '/user/gigya/jwt', { jwt: 'code' }, guestless],
  ],
  [
    'the code of another web sign-in',
    () => Api.exchangeOpenIdToken('club', { authorisationCode: 'code' }),
    ['POST', '/openid/club/token', { authorisationCode: 'code' }, guestless],
  ],
  [
    'a client name that tries to lead elsewhere',
    () => Api.exchangeGenericOauthToken('../user?x', { authorisationCode: 'code' }),
    ['POST', '/generic-oauth/..%2Fuser%3Fx/token', { authorisationCode: 'code' }, guestless],
  ],
  [
    'a flow with an endpoint of an older version',
    () => Api.authenticateWithFlow(FlowId.FIREBASE_GOOGLE, provider, { token: 't' }, {}),
    ['POST', 'https://service.example/api/v1/firebase-auth/social', { token: 't' }, guestless],
  ],
  [
    'the country list',
    () => Api.getCountryList(),
    ['GET', 'https://service.example/api/v3/i18n/country-codes', undefined],
  ],
])('sends %s to its endpoint', async (_name, call, request) => {
  await call();
  expect(send.mock.calls).toEqual([request]);
});

it.each(['', '.', '..'])('never exchanges a code for the client "%s"', async clientName => {
  const body = { authorisationCode: 'code' };
  await expect(Api.exchangeOpenIdToken(clientName, body)).rejects.toThrow('invalidClientName');
  expect(send).not.toHaveBeenCalled();
});

it('sends no request for a flow without a sign-in endpoint', async () => {
  const flowId = FlowId.MISSING_INFORMATION;
  await expect(Api.authenticateWithFlow(flowId, provider, {}, {})).resolves.toBeUndefined();
  expect(send).not.toHaveBeenCalled();
});

it('requests the consent answers for all purposes with the token of the new account', async () => {
  await Api.getConsentPromptAnswers('token');
  expect(send).toHaveBeenCalledWith(
    'GET',
    '/consent-prompt/answers?functionalPurposes=SEND_ALL_INVOICES' +
      '&functionalPurposes=THIRD_PARTY_MARKETING_ALLOWED' +
      '&functionalPurposes=RESIDENT_MARKETING_ALLOWED&functionalPurposes=TARGETED_ADS_ALLOWED' +
      '&functionalPurposes=TERMS_AND_CONDITIONS&functionalPurposes=EMAIL_MARKETING_ALLOWED' +
      '&functionalPurposes=TEXT_MARKETING_ALLOWED',
    { useAuth: false, headers: { Authorization: 'Bearer token' } },
  );
});

it('prefers the stored guest token to an explicit one', () => {
  expect(getAuthorizationHeaders({ isGuest: true, token: 'token' })).toEqual({ useAuth: true });
});
