import type { RootState } from '#/base/store';
import { DependencyManager } from '#/realm/DependencyManager';
import { setupTestStore } from '#/testing/setupTestStore';
import { UserProfileActions as Actions } from './actions';
import { normaliseProfileListData } from './normaliseProfileListData';
import { userProfileReducer } from './reducer';
import { userProfileSagas } from './sagas';
import { UserProfileSelector } from './selectors';
import type { UserProfile, UserProfileState } from './types';

function profile(profileId: string, fields: Partial<UserProfile> = {}): UserProfile {
  const names = { accountId: 'account', avatar: 'avatar', displayName: profileId };
  return { profileId, ...names, category: 'SECONDARY', type: 'ADULT', preferences: {}, ...fields };
}

const list = normaliseProfileListData({
  items: [profile('kid'), profile('main', { category: 'MAIN' }), profile('guest')],
  pinProtection: 'PROTECTED',
});

function fold(...actions: { type: string }[]): UserProfileState {
  return [Actions.fetchProfileListSuccess(list), ...actions].reduce(
    userProfileReducer,
    userProfileReducer(undefined, { type: '' }),
  );
}
const asRoot = (userProfile: UserProfileState) => ({ userProfile }) as unknown as RootState;

test('lists the main profile first, and removes a deleted one immediately', () => {
  const state = asRoot(fold(Actions.deleteProfileSuccess({ id: 'kid' })));
  const names = UserProfileSelector.getUserProfileList(state).map(({ profileId }) => profileId);
  expect(names).toEqual(['main', 'guest']);
  expect(UserProfileSelector.getProfileById(state, 'kid')).toBeDefined();
});

test('an update changes only the given fields', () => {
  const preferences = { autoAdvance: true, language: 'en-US' };
  const { data } = fold(
    Actions.fetchProfileSuccess(profile('kid', { preferences })),
    Actions.updateProfileSuccess({
      id: 'kid',
      avatar: undefined,
      preferences: { language: 'fr_FR' },
    }),
  );
  expect(data.kid).toEqual(
    profile('kid', { preferences: { autoAdvance: true, language: 'fr_FR' } }),
  );
});

test.each([
  [
    'a switch keeps a PIN that protects',
    [Actions.switchProfileSuccess({ id: 'kid', pin: '1' })],
    '1',
  ],
  [
    'a new list keeps it',
    [Actions.setPinSuccess({ pin: '1' }), Actions.fetchProfileListSuccess(list)],
    '1',
  ],
  [
    'a reset forgets it',
    [Actions.setPinSuccess({ pin: '1' }), Actions.resetPinSuccess()],
    undefined,
  ],
  [
    'a switch forgets one that no longer protects',
    [Actions.setPinSuccess({ pin: '' }), Actions.switchProfileSuccess({ id: 'kid', pin: '1' })],
    undefined,
  ],
])('%s', (_name, actions, pin) => {
  expect(fold(...actions).pin).toBe(pin);
});

test('each operation has its own flag, and the last error is kept until the next request', () => {
  const failure = { status: 422, messages: ['wrong'] };
  const failed = fold(Actions.setPinRequest({ pin: '1' }), Actions.setPinFailure(failure));
  expect(failed).toMatchObject({ isSettingPin: false, error: failure });
  const next = userProfileReducer(failed, Actions.fetchProfileListRequest());
  expect(next).toMatchObject({ isFetching: true, error: undefined });
});

test('adds a created profile to the list, and skips the callback on failure', async () => {
  const authentication = () => ({ session: { user: { sub: 'ann' } } });
  const slices = { userProfile: userProfileReducer, authentication };
  const test = setupTestStore(slices as never, userProfileSagas);
  const post = jest.fn().mockResolvedValueOnce({ parsedData: { id: 'new' } });
  Object.assign(DependencyManager.instance?.httpService ?? {}, { post });
  const callback = jest.fn();
  const fields = { avatar: 'a', displayName: 'New', preferences: {}, type: 'CHILD' } as const;

  await test.dispatch(Actions.createProfileRequest({ ...fields, callback }));
  expect(post).toHaveBeenCalledWith('https://service.example/api/v1/profile', fields);
  expect(UserProfileSelector.getProfileById(test.getState(), 'new')).toMatchObject({
    accountId: 'ann',
    category: 'SECONDARY',
  });
  post.mockRejectedValueOnce({ response: { status: 409 } });
  await test.dispatch(Actions.createProfileRequest({ ...fields, callback }));
  expect(test.getState().userProfile).toMatchObject({ ids: ['new'], error: { status: 409 } });
  expect(callback).toHaveBeenCalledTimes(1);
});

test('keeps the profiles when the response is an HTML page', async () => {
  const test = setupTestStore({ userProfile: userProfileReducer }, userProfileSagas);
  await test.dispatch(Actions.fetchProfileListSuccess(list));
  test.get.mockResolvedValueOnce({ parsedData: '<html>Welcome to the hotel</html>' });
  await test.dispatch(Actions.fetchProfileListRequest());
  const { ids, pinProtection } = test.getState().userProfile;
  expect([ids, pinProtection]).toEqual([list.ids, 'PROTECTED']);
});
