import type { RootState } from '#/base/store';
import { userProfileReducer } from '#/profiles/userProfile/reducer';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { setupTestStore } from '#/testing/setupTestStore';
import { AccountActions } from './actions';
import { accountReducer } from './reducer';
import { accountSagas } from './sagas';
import { AccountSelectors } from './selectors';
import type { AccountState } from './types';

const purged: AccountState = { userPreferences: { data: { language: 'de_DE' } } };

function fold(state: AccountState | undefined, ...actions: { type: string }[]): AccountState {
  return actions.reduce(accountReducer, state ?? accountReducer(undefined, { type: '' }));
}

function withState(account: AccountState, user?: object, profiles?: object): RootState {
  return {
    account,
    authentication: { session: { user } },
    userProfile: { ...userProfileReducer(undefined, { type: '' }), ...profiles },
  } as unknown as RootState;
}

test('merges preferences into the existing ones and normalises locales', () => {
  const { fetchUserPreferencesSuccess } = AccountActions;
  const first = fold(
    undefined,
    fetchUserPreferencesSuccess({ language: 'en-US', audioLanguage: 'zh-Hans-CN' }),
  );
  expect(first.userPreferences?.data).toMatchObject({
    audioLanguage: 'zh_Hans-CN',
    language: 'en_US',
    preferredMeasurementUnit: 'imperial',
    subTitleLanguage: false,
  });
  expect(fold(first, fetchUserPreferencesSuccess()).userPreferences).toEqual(first.userPreferences);
  expect(fold(first, AccountActions.clearUserPreferences()).userPreferences?.data?.language).toBe(
    '',
  );
});

test('selectors return empty values after a purge, and new data is stored', () => {
  const state = withState(purged);
  expect(AccountSelectors.getUserLanguage(state)).toBe('de_DE');
  expect(AccountSelectors.getAccountInformationState(state)).toBeUndefined();
  expect(AccountSelectors.getNickname(state)).toBeUndefined();
  expect(AccountSelectors.getLinkedAccounts(state)).toEqual([]);

  const filled = fold(
    purged,
    AccountActions.fetchAccountInformationSuccess({ name: { fullName: 'Ann Lee' } }),
    AccountActions.unlinkProviderSuccess('ADOBE_DCR'),
    AccountActions.pinLoginFailure(),
  );
  expect(AccountSelectors.getNickname(withState(filled))).toBe('Ann');
  expect(filled).toMatchObject({ linkedAccounts: { data: [] }, pinLogin: { error: true } });
});

test.each([
  [undefined, true],
  ['ID', true],
  ['OPENID_CONNECT', false],
])('an account of the provider %s can be deleted here: %s', (apt, isAllowed) => {
  const state = withState({}, apt ? { ap: { apt } } : undefined);
  expect(AccountSelectors.getAllowAccountDeletion(state)).toBe(isAllowed);
});

test('uses the preferences of the current profile, except for a guest', () => {
  const profiles = { data: { p: { profileId: 'p', preferences: { autoAdvance: true } } } };
  const read = (gue: boolean) =>
    AccountSelectors.getUserOrProfilePreferences(
      withState(purged, { gue, pro: { id: 'p' } }, profiles),
    );
  expect(read(false)).toEqual({ autoAdvance: true });
  expect(read(true)).toEqual({ language: 'de_DE' });
});

describe('API requests', () => {
  const base = 'https://service.example/api';
  const put = jest.fn();
  const post = jest.fn();
  const remove = jest.fn();

  function open() {
    const test = setupTestStore({ account: accountReducer }, accountSagas);
    Object.assign(DependencyManager.instance?.httpService ?? {}, { put, post, delete: remove });
    return test;
  }

  beforeEach(() => {
    for (const mock of [put, post, remove]) mock.mockReset().mockResolvedValue({ parsedData: {} });
    jest
      .spyOn(AuthenticationManager, 'getTokens')
      .mockResolvedValue({ authorisationToken: 'a', refreshToken: 'r' });
  });

  test('an update sends only the changed keys, and a failed one changes nothing', async () => {
    const test = open();
    const callback = jest.fn();
    const preferences = () => test.getState().account.userPreferences;
    await test.dispatch(
      AccountActions.updateUserPreferencesRequest({ language: 'fr-FR', callback }),
    );
    expect(put).toHaveBeenCalledWith('/user/preferences', { language: 'fr_FR' });
    expect(preferences()).toMatchObject({ isFetching: false, data: { language: 'fr_FR' } });

    put.mockRejectedValueOnce({});
    await test.dispatch(
      AccountActions.updateUserPreferencesRequest({ language: 'it_IT', callback }),
    );
    expect(preferences()).toMatchObject({ error: true, data: { language: 'fr_FR' } });
    expect(callback.mock.calls).toEqual([[true], [false]]);
  });

  test('signs in a TV with the refresh token stored on the device', async () => {
    const callback = jest.fn();
    await open().dispatch(AccountActions.pinLoginRequest({ pin: 'ABC123', callback }));
    expect(post).toHaveBeenCalledWith('/token/alt/pin/redeem', {
      pin: 'ABC123',
      refreshToken: 'r',
    });
    expect(callback).toHaveBeenCalledWith(true);
  });

  test.each([
    [{ authToken: 'new' }, true, 'new'],
    [{}, false, 'a'],
  ])(
    'a parental control update with the response %j succeeds: %s',
    async (parsedData, succeeded, token) => {
      post.mockResolvedValueOnce({ parsedData });
      const callback = jest.fn();
      const request = { pin: '1234', status: 'RESTRICTED' } as const;
      await open().dispatch(AccountActions.updateParentalControlRequest({ ...request, callback }));
      expect(post).toHaveBeenCalledWith(`${base}/v1/parental-control`, request);
      const tokens = { authorisationToken: token, refreshToken: 'r' };
      expect(callback.mock.lastCall?.slice(0, 2)).toEqual([succeeded, tokens]);
    },
  );

  test('hands over the refresh token that the parental control request itself rotated', async () => {
    const app = open();
    post.mockImplementationOnce(async () => {
      const rotated = { authorisationToken: 'a2', refreshToken: 'r2' };
      jest.spyOn(AuthenticationManager, 'getTokens').mockResolvedValue(rotated);
      return { parsedData: { authToken: 'new' } };
    });
    const callback = jest.fn();
    await app.dispatch(
      AccountActions.updateParentalControlRequest({ pin: '1234', status: 'RESTRICTED', callback }),
    );
    const tokens = { authorisationToken: 'new', refreshToken: 'r2' };
    expect(callback).toHaveBeenCalledWith(true, tokens, undefined);
  });

  test('saves missing information to the right endpoints, and sends nothing when empty', async () => {
    open();
    const save = (fields: object, values: object[]) => {
      const authentication = {
        flows: { missingInformation: { fields } },
        consentLabels: { values },
      };
      const state = { authentication } as unknown as RootState;
      return AccountActions.updateMissingInformation()(jest.fn(), () => state, undefined);
    };
    await expect(save({}, [])).resolves.toEqual([]);
    expect(put).not.toHaveBeenCalled();

    await save({ firstName: { value: 'Ann' } }, [{ fieldName: 'news', value: true }]);
    expect(put.mock.calls.map(([path, body]) => [path.split('?')[0], body])).toEqual([
      ['/user/billing-details', { firstName: 'Ann' }],
      ['/consent-prompt', [{ answer: true, promptField: 'news' }]],
    ]);
  });

  test('a failed unlink keeps the provider and rejects with the error', async () => {
    open();
    const failure = { response: { status: 409 }, messages: ['last one'] };
    remove.mockRejectedValueOnce(failure);
    const dispatch = jest.fn();
    const unlink = AccountActions.unlink('ADOBE_DCR');
    await expect(unlink(dispatch, () => withState({}), undefined)).rejects.toBe(failure);
    expect(remove).toHaveBeenCalledWith('/realm/authentication-providers/ADOBE_DCR');
    expect(dispatch).toHaveBeenLastCalledWith(
      AccountActions.unlinkProviderFailure({ status: 409, messages: ['last one'] }),
    );
  });
});
