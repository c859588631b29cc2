import { dispatch } from '#/base/store';
import * as alerts from '#/components/alerts/alerts';
import * as questions from '#/components/sheets/questions';
import { NavigationState } from '#/navigation/NavigationState';
import * as overlays from '#/navigation/overlays';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { normaliseProfileListData } from '#/profiles/userProfile/normaliseProfileListData';
import type { UserProfile, UserProfileListResponse } from '#/profiles/userProfile/types';
import { session } from '#/session/session';
import { flushPromises } from '#/testing/flushPromises';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import type { PinAttempt, PinSheetParams } from './ActionSheetPinInput';
import { UserProfilesPinInputHelper } from './UserProfilesPinInputHelper';

type Type = UserProfile['type'];

const profile = (type: Type) => ({ profileId: 'other', type }) as UserProfile;
const refreshToken = makeToken({ sub: 'account' });
const newToken = makeToken({ sub: 'account', pro: { id: 'other', tp: 'a' } });

interface Situation {
  isProtected: boolean;
  keptPin?: string;
  tp?: 'a' | 'c';
  isStartUp?: boolean;
  /** The PIN that the API accepts. */
  pin?: string;
}

async function open({ isProtected, keptPin, tp = 'a', isStartUp = false, pin }: Situation) {
  const pinProtection = isProtected ? 'PROTECTED' : 'UNPROTECTED';
  const list: UserProfileListResponse = { items: [], pinProtection };
  const app = setupTestSession({
    '/v1/profile/other': (body: unknown) => {
      if ((body as { pin?: string } | undefined)?.pin !== pin) throw { status: 422 };
      return { authToken: newToken };
    },
    '/v1/profile': list,
  });
  const authorisationToken = makeToken({ sub: 'account', pro: { id: 'me', tp } });
  await app.signIn({ authorisationToken, refreshToken });
  dispatch(UserProfileActions.fetchProfileListSuccess(normaliseProfileListData(list)));
  dispatch(UserProfileActions.updateStoredPin({ pin: keptPin }));
  NavigationState.setShouldShowUserProfileSelect(isStartUp);
  const splash = jest.spyOn(overlays, 'showSplashScreen').mockReset().mockResolvedValue();
  const started = jest.spyOn(session, 'onLoginSuccess').mockReset().mockResolvedValue();
  const sheet = jest
    .spyOn(questions, 'promisifyActionSheet')
    .mockReset()
    .mockReturnValue(new Promise(() => {}));
  return { ...app, sheet, splash, started };
}

it.each<[string, Situation, Type, boolean]>([
  ['without protection', { isProtected: false }, 'ADULT', false],
  ['to a child', { isProtected: true }, 'CHILD', false],
  ['with the PIN of before', { isProtected: true, keptPin: '1', pin: '1' }, 'ADULT', false],
  ['with none', { isProtected: true }, 'ADULT', true],
  ['as a child', { isProtected: true, keptPin: '1', tp: 'c' }, 'ADULT', true],
  ['at start-up', { isProtected: true, keptPin: '1', pin: '1', isStartUp: true }, 'ADULT', true],
  ['with a PIN that has changed', { isProtected: true, keptPin: '1', pin: '2' }, 'ADULT', true],
])('switches profile %s', async (_name, situation, type, isAsked) => {
  const { sheet, started } = await open(situation);
  void UserProfilesPinInputHelper.switchUserProfile(profile(type));
  await flushPromises();
  expect(sheet).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  expect(started).toHaveBeenCalledTimes(isAsked ? 0 : 1);
  if (isAsked) return;
  expect(started.mock.lastCall?.[0]).toMatchObject({
    tokens: { authorisationToken: newToken, refreshToken },
    shouldShowUserProfilesSelector: false,
  });
});

it('a wrong PIN keeps the sheet open, and the right one closes it', async () => {
  const { sheet, started } = await open({ isProtected: true, pin: '2' });
  void UserProfilesPinInputHelper.switchUserProfile(profile('ADULT'));
  await flushPromises();
  const { apiCall } = (sheet.mock.lastCall?.[1] ?? {}) as PinSheetParams;
  const attempt: PinAttempt = { pin: '1', dismiss: jest.fn(), onError: jest.fn() };
  apiCall(attempt);
  await flushPromises();
  expect(attempt.onError).toHaveBeenCalledTimes(1);
  expect(started).not.toHaveBeenCalled();
  apiCall({ ...attempt, pin: '2' });
  await flushPromises();
  expect(attempt.dismiss).toHaveBeenCalledTimes(1);
  expect(started).toHaveBeenCalledTimes(1);
});

it.each([
  ['the connection was lost', { response: new Error('Network request failed') }],
  ['the server failed', { status: 503 }],
])('a PIN is neither marked as wrong nor forgotten when %s', async (_case, failure) => {
  const { answers, sheet } = await open({ isProtected: true, pin: '2' });
  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReset().mockReturnValue('');
  void UserProfilesPinInputHelper.switchUserProfile(profile('ADULT'));
  await flushPromises();
  const { apiCall } = (sheet.mock.lastCall?.[1] ?? {}) as PinSheetParams;
  answers['/v1/profile/other'] = () => Promise.reject(failure);
  const attempt: PinAttempt = { pin: '2', dismiss: jest.fn(), onError: jest.fn() };
  apiCall(attempt);
  await flushPromises();
  expect(alert).toHaveBeenCalledWith(failure, 'userProfiles');
  expect(attempt.onError).not.toHaveBeenCalled();
  expect(attempt.dismiss).not.toHaveBeenCalled();
});

it.each([
  ['explains why it failed', { isProtected: false }, { status: 503 }],
  [
    'explains that the connection is lost',
    { isProtected: false },
    new Error('Network request failed'),
  ],
  ['is silent when the PIN sheet is closed', { isProtected: true }, undefined],
])('a switch %s', async (_case, situation, failure) => {
  const { answers, sheet, started } = await open(situation);
  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReset().mockReturnValue('');
  answers['/v1/profile/other'] = () => Promise.reject(failure);
  if (failure instanceof Error) answers['/v1/profile'] = () => Promise.reject(failure);
  sheet.mockRejectedValue(undefined);
  await UserProfilesPinInputHelper.switchUserProfile(profile('ADULT'));
  expect(alert.mock.calls).toEqual(failure ? [[failure, 'userProfiles']] : []);
  expect(started).not.toHaveBeenCalled();
});

it('a new PIN is marked as wrong only if it was refused', async () => {
  const { sheet } = await open({ isProtected: false });
  const alert = jest.spyOn(alerts, 'callErrorAlert').mockReset().mockReturnValue('');
  const request = jest.spyOn(UserProfileActions, 'setPinRequest');
  void UserProfilesPinInputHelper.enablePin(jest.fn(), jest.fn());
  const { apiCall } = (sheet.mock.lastCall?.[1] ?? {}) as PinSheetParams;
  const attempt: PinAttempt = { pin: '2', dismiss: jest.fn(), onError: jest.fn() };
  apiCall(attempt);
  const fail = (error: object) => request.mock.lastCall?.[0].callback?.('2', false, error);
  fail({ status: 503 });
  expect([alert.mock.calls.length, jest.mocked(attempt.onError).mock.calls.length]).toEqual([1, 0]);
  fail({ status: 422 });
  expect([alert.mock.calls.length, jest.mocked(attempt.onError).mock.calls.length]).toEqual([1, 1]);
});

it('asks who is watching if the new session could not be stored', async () => {
  const { started } = await open({ isProtected: true });
  started.mockRejectedValue(new Error('tokensNotStored'));
  await UserProfilesPinInputHelper.switchUserProfile(profile('CHILD'));
  await flushPromises();
  expect(NavigationState.getShouldShowUserProfileSelect()).toBe(true);
});

it('a response without a token changes nothing and shows no endless splash screen', async () => {
  const { answers, splash, started } = await open({ isProtected: false });
  answers['/v1/profile/other'] = '<html>Welcome to the hotel</html>';
  await UserProfilesPinInputHelper.switchUserProfile(profile('ADULT'));
  expect(splash).not.toHaveBeenCalled();
  expect(started).not.toHaveBeenCalled();
});
