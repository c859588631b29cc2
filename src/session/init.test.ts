import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { StorageKeys } from '#/base/StorageKeys';
import { dispatch, store } from '#/base/store';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { normaliseProfileListData } from '#/profiles/userProfile/normaliseProfileListData';
import type { UserProfile } from '#/profiles/userProfile/types';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationManager } from './AuthenticationManager';
import { saveProfileLock } from './profileLock';
import { session } from './session';

const ann = makeToken({ sub: 'ann' });
const annAgain = makeToken({ sub: 'ann', email: 'ann@club.example' });
const child = makeToken({ sub: 'ann', pro: { id: '2', tp: 'c' } });
const guest = makeToken({ sub: 'guest', gue: true });
const options = { shouldUpdateLanguageAlignment: true, shouldShowUserProfilesSelector: true };
const INIT = '/v1/init';

it('requests the start-up data with both tokens and every preference', async () => {
  const test = setupTestSession({ [INIT]: {} });
  await test.signIn({ authorisationToken: ann, refreshToken: guest });
  await session.init(options);
  const [request] = test.requests;
  const query = new URLSearchParams(request?.path.split('?')[1]);
  expect(query.get('countEvents')).toBe('LIVE');
  expect(query.get('menuTargetPlatform')).toBe('MOBILE');
  expect(query.getAll('pk')).toHaveLength(21);
  expect(request?.options).toMatchObject({
    useAuth: false,
    headers: { Authorization: `Mixed ${ann} ${guest}` },
  });
  expect(test.getAppFlags().lastInitFetchedAt).toEqual(expect.any(Number));
});

describe('the tokens in the response', () => {
  it('replace the stored ones, keeping the refresh token if none is returned', async () => {
    const test = setupTestSession({ [INIT]: { authentication: { authorisationToken: annAgain } } });
    await test.signIn({ authorisationToken: ann, refreshToken: ann });
    await session.init(options);
    expect(await test.readPair()).toEqual([annAgain, ann]);
  });

  it.each([
    ['a sign-out', {}, ['', '']],
    // It keeps the refresh token, which the request has spent.
    ['a profile switch', { authorisationToken: child, refreshToken: ann }, [child, annAgain]],
  ])('never undo %s that happened during the request', async (_name, tokens, expected) => {
    const test = setupTestSession({
      [INIT]: async () => {
        await AuthenticationManager.updateTokens(tokens);
        return { authentication: { authorisationToken: annAgain, refreshToken: annAgain } };
      },
    });
    await test.signIn({ authorisationToken: ann, refreshToken: ann });
    await session.init(options);
    expect(await test.readPair()).toEqual(expected);
    expect(test.getUser()?.pro?.id).toBe(expected[0] ? '2' : undefined);
  });

  it('only go to analytics when they belong to a guest and the realm disallows guests', async () => {
    const setUser = jest.spyOn(AnalyticsManager, 'setUser');
    const settings = { fullGuestAccess: 'DISALLOWED' };
    const test = setupTestSession({
      [INIT]: { authentication: { authorisationToken: guest }, settings },
    });
    await session.init(options);
    expect(await test.readPair()).toEqual([null, null]);
    expect(setUser).toHaveBeenCalledWith(expect.objectContaining({ sub: 'guest' }));
  });
});

it.each([
  ['signed out', () => session.logout()],
  ['switched the profile', () => AuthenticationManager.updateTokens({ authorisationToken: child })],
])('restores no data of a user who %s during the request', async (_name, change) => {
  const item = { title: 'Ann only', type: 'VIEW', data: { view: 'news' } };
  const test = setupTestSession({
    [INIT]: async () => {
      await change();
      return {
        menu: { menus: [{ layout: 'BOTTOM', items: [item] }] },
        preferences: { parentalPin: '4711' },
        settings: { profileConfiguration: { status: 'ALL' } },
        userProfiles: { items: [{ profileId: 'Ann 1' }, { profileId: 'Ann 2' }] },
      };
    },
  });
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  await session.init(options);
  const { account, menu, userProfile } = store.getState();
  expect(JSON.stringify([account, menu, userProfile])).not.toMatch(/Ann|4711/);
  expect(test.prompts.setShouldShowUserProfileSelect).toHaveBeenLastCalledWith(false);
  expect(test.realmService.processRawData).toHaveBeenCalled();
});

it.each([
  ['ALL', 2, true, true],
  ['ADULT_ONLY', 2, true, true],
  ['ALL', 1, true, false],
  ['ALL', 2, false, false],
  ['NONE', 2, true, false],
])(
  'with profiles %s, count %i, selector allowed %s: prompts %s',
  async (status, count, allowed, asks) => {
    const items = Array.from({ length: count }, (_, index) => ({ profileId: `${index}` }));
    const settings = { profileConfiguration: { status } };
    const test = setupTestSession({ [INIT]: { settings, userProfiles: { items } } });
    await session.init({ ...options, shouldShowUserProfilesSelector: allowed });
    expect(test.prompts.setShouldShowUserProfileSelect.mock.calls).toEqual([[asks]]);
  },
);

it.each([{}, { userProfiles: null }, { userProfiles: 'none' }, { userProfiles: { items: null } }])(
  'locks an adult with a PIN out, now and at the next launch, if the response has %j',
  async list => {
    const settings = { profileConfiguration: { status: 'ALL' } };
    const test = setupTestSession({ [INIT]: { settings, ...list } });
    await test.signIn({ authorisationToken: ann, refreshToken: ann });
    const items = ['1', '2'].map(profileId => ({ profileId }) as UserProfile);
    const known = normaliseProfileListData({ items, pinProtection: 'PROTECTED' });
    dispatch(UserProfileActions.fetchProfileListSuccess(known));
    await saveProfileLock();
    await session.init(options);
    expect(test.prompts.setShouldShowUserProfileSelect.mock.calls).toEqual([[true]]);
    expect(store.getState().userProfile.ids).toHaveLength(2);
  },
);

it('keeps asking who is watching if the connection fails again', async () => {
  const test = setupTestSession();
  await test.signIn({ authorisationToken: ann, refreshToken: ann });
  test.prompts.getShouldShowUserProfileSelect.mockReturnValue(true);
  await session.init(options);
  expect(test.prompts.setShouldShowUserProfileSelect.mock.calls).toEqual([[true]]);
});

it('applies the language chosen by the API and the enhanced logging timestamp', async () => {
  const labels = { default_locale: 'en_US', selected_locale: 'de_DE', translations: { de_DE: {} } };
  const preferences = { enableEnhancedLogging: 1_900_000_000_000 };
  const test = setupTestSession({ [INIT]: { labels, preferences } });
  await session.init(options);
  expect(test.language.updateAppLanguage).toHaveBeenCalledWith(
    expect.objectContaining({ locale: 'de_DE', shouldFetchMenu: true }),
  );
  await expect(test.storage.get(StorageKeys.ENHANCED_LOGGING_TIMESTAMP)).resolves.toBe(
    '1900000000000',
  );
});

it('keeps the languages of the previous document if the new one has none', async () => {
  const test = setupTestSession({ [INIT]: { settings: { settings: {} } } });
  const languages = [{ language: 'de', region: 'DE' }];
  Object.assign(test.realmService.data, { languages });
  await session.init(options);
  expect(test.realmService.processRawData).toHaveBeenCalledWith({
    settings: {},
    realmLanguages: languages,
  });
});

it('uses the rest of the start-up data if the realm document is unreadable', async () => {
  const labels = { selected_locale: 'de_DE' };
  const test = setupTestSession({ [INIT]: { labels, settings: {} } });
  test.realmService.processRawData.mockRejectedValue(new Error('no languages'));
  await session.init(options);
  expect(test.language.updateAppLanguage).toHaveBeenCalledTimes(1);
  expect(test.screens.callErrorAlert).not.toHaveBeenCalled();
});

describe('a failed start-up', () => {
  const child = makeToken({ sub: 'ann', pro: { id: '1', tp: 'c' } });

  it.each([
    ['an adult with a PIN', ann, 'PROTECTED', 2, true],
    ['an adult with a PIN and one profile', ann, 'PROTECTED', 1, false],
    ['an adult without a PIN', ann, 'UNPROTECTED', 2, false],
    ['an account whose profiles never loaded', makeToken({ sub: 'bo' }), 'UNPROTECTED', 2, true],
    ['a child', child, 'PROTECTED', 2, false],
    ['a guest', guest, 'PROTECTED', 2, false],
  ] as const)('decides whether %s is locked out', async (_name, token, pin, count, isLocked) => {
    const test = setupTestSession();
    // A remembered lock holds even if the built-in realm has no profiles.
    if (token !== ann) test.realmService.data.profileConfiguration = { status: 'ALL' };
    await test.signIn({ authorisationToken: ann, refreshToken: ann });
    const items = Array.from({ length: count }, (_, id) => ({ profileId: `${id}` }) as UserProfile);
    const list = normaliseProfileListData({ items, pinProtection: pin });
    dispatch(UserProfileActions.fetchProfileListSuccess(list));
    await saveProfileLock();
    await test.signIn({ authorisationToken: token, refreshToken: ann });

    await session.init(options);
    // After a switch, the PIN has just been entered.
    await session.init({ shouldShowUserProfilesSelector: false });
    expect(test.prompts.setShouldShowUserProfileSelect.mock.calls).toEqual([[isLocked], [false]]);
  });

  it('shows no alert when offline and still restores the user', async () => {
    const test = setupTestSession();
    await test.storage.set(StorageKeys.AUTH_TOKEN, ann);
    await session.init(options);
    expect(test.screens.callErrorAlert).not.toHaveBeenCalled();
    expect(test.getUser()?.sub).toBe('ann');
  });

  it.each([
    [{ messages: ['No settings found for realm club'] }, 1, 0],
    [{ response: { status: 500 } }, 0, 1],
  ])('handles the error %j', async (failure, notSupported, alerts) => {
    const test = setupTestSession({ [INIT]: () => Promise.reject(failure) });
    await session.init(options);
    expect(test.prompts.setShouldShowAppNotSupported).toHaveBeenCalledTimes(notSupported);
    expect(test.screens.callErrorAlert).toHaveBeenCalledTimes(alerts);
  });

  it('continues when the stored tokens are malformed', async () => {
    const test = setupTestSession({ [INIT]: { authentication: { authorisationToken: guest } } });
    await test.storage.set(StorageKeys.AUTH_TOKEN, 'no token');
    await session.init(options);
    expect(test.getUser()?.sub).toBe('guest');
  });
});
