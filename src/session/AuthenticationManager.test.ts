import { lateImports } from '#/base/lateImports';
import { StorageKeys } from '#/base/StorageKeys';
import { dispatch, store } from '#/base/store';
import { dialog } from '#/platform/dialog';
import { AccountReduxActions } from '#/profiles/account/creators';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { AuthenticationManager } from './AuthenticationManager';
import { getMissingInfoMap } from './missingInformation';

const NOW = 1_900_000_000;
const ann = makeToken({ sub: 'ann', exp: NOW + 60 });
const guest = makeToken({ sub: 'guest', gue: true });

beforeEach(() => {
  jest.useFakeTimers({ now: NOW * 1000 });
});

describe('updateTokens', () => {
  it('stores the tokens, the user and the missing-information status', async () => {
    const test = setupTestSession();
    const tokens = { authorisationToken: ann, refreshToken: ann };
    await AuthenticationManager.updateTokens({ ...tokens, missingInformationStatus: 'MISSING' });
    expect(await test.readPair()).toEqual([ann, ann]);
    expect(test.getUser()?.sub).toBe('ann');
    expect(await getMissingInfoMap()).toEqual({ ann: 'MISSING' });

    await AuthenticationManager.updateTokens({});
    expect(await test.readPair()).toEqual(['', '']);
    expect(test.getUser()).toBeUndefined();
    expect(await getMissingInfoMap()).toEqual({ ann: 'MISSING' });
  });

  it('leaves the session unchanged for a malformed token', async () => {
    const test = setupTestSession();
    await test.signIn({ authorisationToken: ann, refreshToken: ann });
    await AuthenticationManager.updateTokens({ authorisationToken: 'broken', refreshToken: ann });
    expect(await test.readPair()).toEqual([ann, ann]);
    expect(test.logged).toHaveBeenCalledTimes(1);
  });
});

describe('data in the store when new tokens arrive', () => {
  const member = { sub: 'ann', pro: { id: '1' } };
  const firstGuest = { sub: 'guest', gue: true };

  it.each([
    ['another member', member, { sub: 'bo', pro: { id: '2' } }, false],
    ['a guest after a member', member, firstGuest, false],
    ['a member after a guest', firstGuest, member, false],
    ['a member after a lost session', undefined, member, false],
    ['another profile', member, { sub: 'ann', pro: { id: '2' } }, false],
    ['the same profile', member, { ...member, exp: NOW }, true],
    ['another guest', firstGuest, { sub: 'guest 2', gue: true }, true],
  ])('for %s', async (_name, previous, next, isKept) => {
    const test = setupTestSession();
    if (previous) await test.signIn({ authorisationToken: makeToken(previous) });
    dispatch(AccountReduxActions.fetchUserPreferencesSuccess({ parentalPin: '4711' }));
    // The start-up request stores its tokens before it publishes their user.
    await AuthenticationManager.storeTokens({ authorisationToken: makeToken(next) });
    const preferences = store.getState().account.userPreferences?.data;
    expect(preferences?.parentalPin).toBe(isKept ? '4711' : undefined);
  });
});

describe('getState', () => {
  it.each([
    [
      'never signed in',
      undefined,
      { isLoggedIn: false, isGuest: false, isRefreshTokenExpired: true },
    ],
    ['signed in', [ann, ann], { isLoggedIn: true, isGuest: false, isRefreshTokenExpired: false }],
    ['a guest', [guest, guest], { isLoggedIn: true, isGuest: true, isRefreshTokenExpired: false }],
    [
      'signed in for too long',
      [ann, makeToken({ exp: NOW - 61 })],
      { isLoggedIn: true, isGuest: false, isRefreshTokenExpired: true },
    ],
  ])('reports the state for: %s', async (_name, pair, expected) => {
    const test = setupTestSession();
    if (pair) await test.signIn({ authorisationToken: pair[0], refreshToken: pair[1] });
    await expect(AuthenticationManager.getState()).resolves.toMatchObject(expected);
  });

  it('treats malformed tokens as signed out, clears them and does not log them', async () => {
    const test = setupTestSession();
    await test.storage.set(StorageKeys.AUTH_TOKEN, 'no token');
    await test.storage.set(StorageKeys.REFRESH_TOKEN, ann);
    await expect(AuthenticationManager.getState()).resolves.toMatchObject({ isLoggedIn: false });
    expect(await test.readPair()).toEqual(['', '']);
    expect(String(test.logged.mock.calls[0]?.[0].payload)).toBe('Error: invalidToken');
  });
});

it('restores the user at start-up without an API response', async () => {
  const test = setupTestSession();
  await test.storage.set(StorageKeys.AUTH_TOKEN, ann);
  await test.storage.set(StorageKeys.REFRESH_TOKEN, ann);
  await AuthenticationManager.restoreSession();
  expect(test.getUser()?.sub).toBe('ann');
});

describe('an expired session', () => {
  const logout = jest.fn(async () => undefined);
  const alert = jest.spyOn(dialog, 'alert').mockImplementation();

  beforeEach(() => {
    logout.mockClear();
    alert.mockClear();
  });

  it('signs out on every report, with a single alert until it is dismissed', async () => {
    const test = setupTestSession();
    Object.assign(lateImports, { session: { logout } });
    const expired = makeToken({ exp: NOW - 1 });
    await test.signIn({ authorisationToken: ann, refreshToken: expired });

    await AuthenticationManager.handleExpiredRefreshToken();
    await AuthenticationManager.handleExpiredRefreshToken();
    expect(logout.mock.calls).toEqual([['logout.token.expired'], [undefined]]);
    expect(alert).toHaveBeenCalledTimes(1);

    alert.mock.calls[0]?.[0].buttons?.[0]?.onPress?.();
    await AuthenticationManager.handleExpiredRefreshToken();
    expect(alert).toHaveBeenCalledTimes(2);
  });

  it('signs a guest out without an alert', async () => {
    const test = setupTestSession();
    Object.assign(lateImports, { session: { logout } });
    await test.signIn({ authorisationToken: guest, refreshToken: guest });
    await AuthenticationManager.handleExpiredRefreshToken();
    expect(logout).toHaveBeenCalledWith('logout.token.invalidated');
    expect(alert).not.toHaveBeenCalled();
  });
});
