import { playerSdk } from '#/platform/player';
import { DependencyManager } from '#/realm/DependencyManager';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { CorvaneSdk } from './CorvaneSdk';
import { playerAuthManager } from './playerAuthManager';

const apiConfig = {
  realm: 'qor.vantor',
  environment: undefined,
  apiKey: 'key',
  contentLanguageCode: 'en-US',
};
const store = (authorisationToken: string, refreshToken: string) =>
  jest
    .spyOn(AuthenticationManager, 'getTokens')
    .mockResolvedValue({ authorisationToken, refreshToken });

beforeEach(() => void setupTestSession());
afterEach(() => jest.useRealTimers());

test('the player gets its config and the current tokens', async () => {
  CorvaneSdk.setup({ apiConfig, authManager: playerAuthManager });
  expect(playerSdk.configuration).toEqual({
    realm: 'qor.vantor',
    apiKey: 'key',
    contentLanguageCode: 'en-US',
  });

  store('auth-1', 'refresh-1');
  const refresh = jest.fn(async () => ({ parsedData: { authorisationToken: 'auth-2' } }));
  DependencyManager.instance = { httpService: { refresh } } as unknown as DependencyManager;
  await expect(
    Promise.all([
      playerSdk.refreshAuthToken('auth-1'),
      playerSdk.getAuthToken(),
      playerSdk.getRefreshToken(),
    ]),
  ).resolves.toEqual(['auth-2', 'auth-1', 'refresh-1']);
  expect(refresh).toHaveBeenCalledWith({ headers: { Authorization: 'Bearer auth-1' } });
});

test("the player never gets the token of another browser tab's user", async () => {
  const ann = makeToken({ sub: 'ann' });
  await setupTestSession().signIn({ authorisationToken: ann, refreshToken: ann });
  store(makeToken({ sub: 'bob' }), 'refresh-1');
  await expect(playerAuthManager.getAuthToken()).rejects.toThrow('No auth token!');
});

test('after sign-out a token request gets no response and the player times out', async () => {
  jest.useFakeTimers();
  CorvaneSdk.setup({ apiConfig, authManager: playerAuthManager });
  store('', '');
  await expect(playerAuthManager.getAuthToken()).rejects.toThrow('No auth token!');
  const requested = playerSdk.getAuthToken();
  const refused = expect(requested).rejects.toThrow('no token');
  await jest.advanceTimersByTimeAsync(10_000);
  await refused;
});
