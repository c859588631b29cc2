import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { dispatch, store } from '#/base/store';
import { AccountReduxActions } from '#/profiles/account/creators';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { flushPromises } from '#/testing/flushPromises';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationActions } from './authentication/actions';
import { session } from './session';
import { FlowId } from './vocabulary';

const ann = makeToken({ sub: 'ann' });
const guest = makeToken({ sub: 'guest', gue: true });
const CHECK_IN = '/login/guest/checkin';

function openWithForm(responses = {}) {
  const test = setupTestSession(responses);
  const flowId = FlowId.GOOGLE;
  const password = { fieldName: 'password', fieldType: 'PASSWORD', value: 'secret' };
  const fields = { password: { ...password, error: false, validationRules: [] } };
  const flow = { flowId, provider: { name: 'GOOGLE' }, config: {}, fields };
  const rest = { steps: [], partitions: {}, isSubmitting: false };
  dispatch(AuthenticationActions.createFlowSuccess({ [flowId]: { ...flow, ...rest } }));
  return test;
}

it('clears all user data even when the API is unreachable and every step fails', async () => {
  jest.useFakeTimers();
  const test = openWithForm();
  SupportedFeatures.updateConfig({ enableGuests: true });
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  test.language.initialiseDefaultLanguage.mockImplementation(() => () => Promise.reject('gone'));
  test.prompts.resetAppStartCb.mockImplementation(() => {
    throw new Error('gone');
  });
  const done = session.logout();
  await jest.advanceTimersByTimeAsync(60_000);
  await done;
  jest.useRealTimers();

  expect(await test.readPair()).toEqual(['', '']);
  expect(JSON.stringify(store.getState().authentication)).not.toMatch(/secret|ann/);
  expect(test.requests.filter(({ path }) => path === CHECK_IN)).toHaveLength(4);
  expect(test.getAppFlags().isLoggingOut).toBe(false);
});

it('signs in as a new guest when the realm allows guests', async () => {
  const tokens = { authorisationToken: guest, refreshToken: guest };
  const test = openWithForm({ [CHECK_IN]: tokens });
  SupportedFeatures.updateConfig({ enableGuests: true });
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  await session.logout('logout.user-requested');
  expect(await test.readPair()).toEqual([guest, guest]);
  expect(test.getUser()?.sub).toBe('guest');
  expect(AnalyticsManager.track).toHaveBeenCalledTimes(1);
  expect(test.logged).not.toHaveBeenCalled();
});

it('creates one guest for concurrent logouts', async () => {
  const tokens = { authorisationToken: guest, refreshToken: guest };
  const test = openWithForm({ [CHECK_IN]: tokens });
  SupportedFeatures.updateConfig({ enableGuests: true });
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  await Promise.all([session.logout('logout.token.expired'), session.logout()]);
  expect(test.requests.filter(({ path }) => path === CHECK_IN)).toHaveLength(1);
  expect(await test.readPair()).toEqual([guest, guest]);
  await session.logout();
  expect(test.requests.filter(({ path }) => path === CHECK_IN)).toHaveLength(2);
});

it('has removed the old tokens when open screens request their data again', async () => {
  const test = openWithForm();
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  dispatch(AccountReduxActions.fetchUserPreferencesSuccess({ parentalPin: '4711' }));
  let pairAfterPurge: Promise<unknown> | undefined;
  const unsubscribe = store.subscribe(() => {
    if (!store.getState().account.userPreferences?.data?.parentalPin) {
      pairAfterPurge ??= test.readPair();
    }
  });
  await session.logout();
  unsubscribe();
  expect(await pairAfterPurge).toEqual(['', '']);
});

it('replaces the authorisation token and keeps the stored refresh token', async () => {
  const test = setupTestSession();
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  const refreshed = makeToken({ sub: 'ann', exp: 9 });
  await test.storage.set('refresh', refreshed);
  const changed = makeToken({ sub: 'ann', rpd: ['clb:red'] });
  session.updateAuthorisationToken(changed);
  await flushPromises();
  expect(await test.readPair()).toEqual([changed, refreshed]);
});
