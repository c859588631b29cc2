import { LoggerService } from '#/base/logging/LoggerService';
import { transport } from '#/platform/transport';
import { AccountActions } from '#/profiles/account/actions';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { setupTestApp } from '#/testing/setupTestApp';
import { engagementSession } from '../engagement/engagementSession';
import { obtainProfile } from './obtainProfile';

jest.mock('#/platform/transport');

const request = { clientId: 'c' };
const getProfile = () => engagementSession.state.get().profile;
const getMethods = () => jest.mocked(transport).mock.calls.map(([, { method }]) => method);

function setup(pluginAccessTokens?: string) {
  const { store } = setupTestApp();
  store.dispatch(AccountActions.updateUserPreferencesSuccess({ pluginAccessTokens }));
  engagementSession.end();
  SupportedFeatures.updateConfig({
    enableCreateLiveLikeProfileByCustomId: false,
    enableUserProfiles: false,
  });
  jest.spyOn(LoggerService, 'logError').mockImplementation();
  jest
    .mocked(transport)
    .mockReset()
    .mockImplementation(
      async (_url, { headers }) =>
        ({
          ok: headers?.['Authorization'] !== 'Bearer refused',
          json: async () => ({ id: 'p', nickname: 'Fan', access_token: 'new' }),
        }) as never,
    );
  return jest.spyOn(store, 'dispatch');
}

it.each([
  ['{"other":"o"}', '{"other":"o","c":"new"}'],
  ['{', '{"c":"new"}'],
  ['null', '{"c":"new"}'],
])(
  'makes one profile for a panel and an overlay, and adds its token to %s',
  async (stored, saved) => {
    const dispatch = setup(stored);
    await Promise.all([obtainProfile(request), obtainProfile(request)]);
    expect(dispatch.mock.calls).toEqual([
      [AccountActions.updateUserPreferencesRequest({ pluginAccessTokens: saved })],
    ]);
    // The token hasn't reached the store yet.
    await obtainProfile(request);
    expect(getMethods()).toEqual(['POST', 'GET']);
  },
);

it('uses a token that was stored after the caller got its props', async () => {
  const dispatch = setup('{"c":"stored"}');
  expect(await obtainProfile(request)).toMatchObject({ access_token: 'stored' });
  expect(dispatch).not.toHaveBeenCalled();
});

it('forgets the previous profile when a token is refused, and makes no new one', async () => {
  setup();
  await obtainProfile({ ...request, accessToken: 'good' });
  expect(await obtainProfile({ ...request, accessToken: 'refused' })).toBeUndefined();
  expect([getProfile(), getMethods()]).toEqual([undefined, ['GET', 'GET']]);
});

it('sets and saves nothing when the user changes during the attempt', async () => {
  const dispatch = setup();
  const attempt = obtainProfile(request);
  engagementSession.end();
  expect([await attempt, getProfile()]).toEqual([undefined, undefined]);
  expect(dispatch).not.toHaveBeenCalled();
});
