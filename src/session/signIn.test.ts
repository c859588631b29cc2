import { StorageKeys } from '#/base/StorageKeys';
import { dispatch, store } from '#/base/store';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { flushPromises } from '#/testing/flushPromises';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationActions } from './authentication/actions';
import type { AuthenticationFlowConfig } from './authentication/types';
import { session } from './session';
import { FlowId } from './vocabulary';

const ann = makeToken({ sub: 'ann' });
const guest = makeToken({ sub: 'guest', gue: true });
const annTokens = { authorisationToken: ann, refreshToken: ann };
const guestTokens = { authorisationToken: guest, refreshToken: guest };
const started = { '/v1/init': {} };
const CHECK_IN = '/login/guest/checkin';

function createFlow(flowId: FlowId, name: string, config: AuthenticationFlowConfig = {}): void {
  const values = { email: 'ann@club.example', password: 'secret' };
  const fields = Object.fromEntries(
    Object.entries(values).map(([fieldName, value]) => [
      fieldName,
      { fieldName, fieldType: 'TEXT', value, error: false, validationRules: [] },
    ]),
  );
  const flow = { flowId, provider: { name }, config, fields, steps: [], partitions: {} };
  dispatch(AuthenticationActions.createFlowSuccess({ [flowId]: { ...flow, isSubmitting: false } }));
}

async function readKnownAccounts(test: ReturnType<typeof setupTestSession>) {
  return JSON.parse((await test.storage.get(StorageKeys.AUTHENTICATED_ACCOUNTS)) ?? '{}');
}

describe('form sign-in', () => {
  const flowId = FlowId.CORVANE_ID_LOGIN;

  it('stores the tokens, loads the start-up data and hides the splash', async () => {
    const test = setupTestSession({ ...started, '/login': annTokens });
    createFlow(flowId, 'ID');
    await session.login(flowId);
    expect(test.requests.map(({ path }) => path.split('?')[0])).toEqual(['/login', '/v1/init']);
    expect(await test.readPair()).toEqual([ann, ann]);
    expect(await readKnownAccounts(test)).toEqual({ 'ann@club.example': true });
    expect(test.getAppFlags().isLoggingIn).toBe(false);
    expect(test.tracked).toHaveBeenCalledWith(
      'login.success',
      expect.objectContaining({ provider: 'ID', flowId }),
    );
  });

  it('ignores a corrupt list of known accounts', async () => {
    const test = setupTestSession({ ...started, '/login': annTokens });
    await test.storage.set(StorageKeys.AUTHENTICATED_ACCOUNTS, '{"ann@club');
    createFlow(flowId, 'ID');
    await session.login(flowId);
    expect(test.screens.callErrorAlert).not.toHaveBeenCalled();
    expect(await readKnownAccounts(test)).toEqual({ 'ann@club.example': true });
  });

  it.each([
    [false, true],
    [true, false],
  ])('with guests %s, a failure rejects: %s', async (enableGuests, fails) => {
    const test = setupTestSession({ '/login': () => Promise.reject(new Error('refused')) });
    SupportedFeatures.updateConfig({ enableGuests });
    createFlow(flowId, 'ID');
    const outcome = await session.login(flowId).then(
      () => false,
      () => true,
    );
    expect(outcome).toBe(fails);
    expect(test.screens.callErrorAlert).toHaveBeenCalledWith(expect.any(Error), 'authentication');
  });

  it('fails when the tokens cannot be stored', async () => {
    const test = setupTestSession({ ...started, '/login': annTokens });
    SupportedFeatures.updateConfig({ enableGuests: true });
    jest.spyOn(test.storage, 'set').mockRejectedValue(new Error('locked'));
    createFlow(flowId, 'ID');
    await session.login(flowId);
    expect(test.tracked).not.toHaveBeenCalledWith('login.success', expect.anything());
    expect(test.screens.callErrorAlert).toHaveBeenCalledTimes(1);
    expect(test.getAppFlags().isLoggingIn).toBe(false);
    expect(test.getUser()).toBeUndefined();
  });
});

describe('a response that arrives after someone else has signed in', () => {
  const bob = makeToken({ sub: 'bob' });

  it.each([
    ['a sign-in', '/login', FlowId.CORVANE_ID_LOGIN, session.login],
    ['a sign-up', '/user', FlowId.CORVANE_ID_REGISTER, session.register],
    ['a guest check-in', CHECK_IN, undefined, () => session.loginAsGuest().catch(() => {})],
  ])('is dropped: %s', async (_name, path, flowId, start) => {
    let respond = (_tokens: object) => {};
    const slow = new Promise(resolve => {
      respond = resolve;
    });
    const test = setupTestSession({
      ...started,
      [CHECK_IN]: guestTokens,
      '/v1/token/alt/otp/login': annTokens,
      [path]: () => slow,
    });
    // The late sign-up would otherwise continue as a guest.
    test.realmService.data = { settings: { requiresConfirmation: true } };
    SupportedFeatures.updateConfig({ enableGuests: true });
    if (flowId) createFlow(flowId, 'ID');
    const late = start(flowId as FlowId);
    await session.loginWithOTP({ anchor: 'a', pin: '1' });
    respond({ authorisationToken: bob, refreshToken: bob });
    await late;
    await flushPromises();
    expect(await test.readPair()).toEqual([ann, ann]);
    expect(test.screens.callErrorAlert).not.toHaveBeenCalled();
  });
});

it('does nothing for a response without a token', async () => {
  const test = setupTestSession();
  await session.onLoginSuccess({ tokens: {}, shouldInit: true, shouldShowSplashOverlay: true });
  expect(test.screens.showSplashScreen).not.toHaveBeenCalled();
  expect(await test.readPair()).toEqual([null, null]);
});

it.each([
  [{ loginType: 'openid', clientName: 'club', code: 'x' }, ['/openid/club/token', '/v1/init']],
  [{ loginType: 'openid', clientName: 'club' }, []],
  [{ loginType: 'toString', clientName: 'club', code: 'x' }, []],
])('for the web sign-in response %j, sends the requests %j', async (response, paths) => {
  const test = setupTestSession({ ...started, '/openid': annTokens });
  await session.loginWithWebAuthProvider(response);
  expect(test.requests.map(({ path }) => path.split('?')[0])).toEqual(paths);
});

it('stores only the token pair after a one-time code, and alerts on a wrong code', async () => {
  const test = setupTestSession({ ...started, '/v1/token/alt/otp/login': annTokens });
  await session.loginWithOTP({ anchor: 'a', pin: '1' });
  expect(await test.readPair()).toEqual([ann, ann]);
  test.answers['/v1/token/alt/otp/login'] = {};
  await session.loginWithOTP({ anchor: 'a', pin: '1' });
  expect(test.screens.callErrorAlert).toHaveBeenCalledWith(expect.any(Error), 'otp');
});

it('tries guest check-in four times, two seconds apart, before failing', async () => {
  jest.useFakeTimers();
  const test = setupTestSession();
  const outcome = expect(session.loginAsGuest()).rejects.toBeDefined();
  await jest.advanceTimersByTimeAsync(5999);
  expect(test.requests).toHaveLength(3);
  await jest.advanceTimersByTimeAsync(1);
  await outcome;
  expect(test.requests).toHaveLength(4);
  jest.useRealTimers();
});

describe('social sign-in', () => {
  const flowId = FlowId.GOOGLE;
  const socialPayload = { idToken: 'token', userId: 'g7' };
  const accountLink = { flowId, provider: { name: 'GOOGLE' }, socialPayload };
  const SOCIAL = '/login/social/google';

  it('offers account linking once, and signs a known account in directly', async () => {
    const test = setupTestSession({ ...started, [SOCIAL]: annTokens });
    createFlow(flowId, 'GOOGLE', { withAccountLinking: true });
    await session.loginOrNavigateToLinking('component', accountLink);
    expect(test.screens.navigate).toHaveBeenCalledWith(
      expect.objectContaining({ screen: 'accountLink', passProps: { accountLink } }),
    );
    expect(test.requests).toEqual([]);

    await session.loginAndLink(accountLink, false, 'component');
    test.screens.navigate.mockClear();
    jest.useFakeTimers();
    await session.loginOrNavigateToLinking('component', accountLink);
    jest.useRealTimers();
    expect(test.screens.navigate).not.toHaveBeenCalled();
    expect(test.requests.filter(({ path }) => path === SOCIAL)).toHaveLength(2);
  });

  it('links to the account whose credentials were entered', async () => {
    const linkedAccounts = [{ provider: 'ADOBE_DCR' }];
    const test = setupTestSession({
      ...started,
      [SOCIAL]: annTokens,
      '/login': { authorisationToken: 'linking', linkedAccounts },
    });
    createFlow(flowId, 'GOOGLE');
    await session.loginAndLink(accountLink, true, 'component');
    expect(test.requests.find(({ path }) => path === SOCIAL)).toMatchObject({
      body: socialPayload,
      options: { headers: { Authorization: 'Bearer linking' } },
    });
    expect(store.getState().account.linkedAccounts?.data).toEqual(linkedAccounts);
  });

  it('waits for the consent of a new account and submits it before signing in', async () => {
    const consentField = { fieldName: 'terms', required: true };
    const test = setupTestSession({
      ...started,
      [SOCIAL]: annTokens,
      '/consent-prompt/answers': { answers: [{ answer: 'false', consentField }] },
      '/consent-prompt?': {},
    });
    createFlow(flowId, 'GOOGLE', { withConsent: true });
    await session.loginAndLink(accountLink, false, 'component');
    expect(await test.readPair()).toEqual([null, null]);

    const popup = test.screens.coreNavigate.mock.calls[0]?.[0].passProps;
    expect(popup.fields).toEqual([consentField]);
    await popup.onSubmit([{ answer: true, promptField: 'terms' }]);
    expect(await test.readPair()).toEqual([ann, ann]);
  });

  it('returns to the first sign-in screen when the API rejects the account', async () => {
    const test = setupTestSession({ [SOCIAL]: () => Promise.reject({ status: 409 }) });
    createFlow(flowId, 'GOOGLE');
    await session.loginAndLink(accountLink, false, 'component');
    expect(test.screens.callErrorAlert).toHaveBeenCalledWith(
      { status: 409 },
      'socialAuthentication',
    );
    expect(test.screens.setStackRoot.mock.calls[0]?.[1]).toMatchObject([{ name: 'login' }]);
  });
});

describe('registration', () => {
  const flowId = FlowId.CORVANE_ID_REGISTER;

  it('signs the new account in and clears its form', async () => {
    const test = setupTestSession({ ...started, '/user': annTokens });
    createFlow(flowId, 'ID', { withUserProfileCreation: true });
    await session.register(flowId);
    await flushPromises();
    expect(await test.readPair()).toEqual([ann, ann]);
    expect(test.prompts.setShouldShowUserProfileInit).toHaveBeenCalledWith(true);
    expect(store.getState().authentication.flows).toEqual({});
  });

  it('continues as a guest when the account needs confirmation', async () => {
    const test = setupTestSession({ '/user': annTokens, [CHECK_IN]: guestTokens });
    test.realmService.data = { settings: { requiresConfirmation: true } };
    SupportedFeatures.updateConfig({ enableGuests: true });
    createFlow(flowId, 'ID');
    const onConfirm = jest.fn();
    await session.register(flowId, undefined, onConfirm);
    await flushPromises();
    expect(onConfirm).toHaveBeenCalledTimes(1);
    expect(await test.readPair()).toEqual([guest, guest]);
    expect(store.getState().authentication.flows).toEqual({});
  });

  it('shows an error on failure, even if only the sign-in afterwards failed', async () => {
    const test = setupTestSession({ '/user': { authorisationToken: 'no token' } });
    await expect(session.register(flowId)).rejects.toThrow('invalidFlow');
    createFlow(flowId, 'ID');
    await session.register(flowId);
    await flushPromises();
    expect(test.screens.callErrorAlert).toHaveBeenCalledWith(expect.any(Error), 'register');
    expect(test.getAppFlags().isLoggingIn).toBe(false);
    expect(test.tracked).toHaveBeenCalledWith('signup.form.error', {
      type: 'register',
      flow: flowId,
      error: 'text of the alert',
    });
  });
});

it('requests a Firebase password reset with the provider name of the group', async () => {
  const test = setupTestSession({ '/reset-password/create': {} });
  createFlow(FlowId.FIREBASE_ID_PASSWORD_RESET, 'FIREBASE_ID');
  const onDone = jest.fn();
  await session.resetPassword(FlowId.FIREBASE_ID_PASSWORD_RESET, onDone);
  expect(test.requests[0]?.body).toEqual({ id: 'ann@club.example', provider: 'FIREBASE' });
  expect(onDone).toHaveBeenCalledTimes(1);
});
