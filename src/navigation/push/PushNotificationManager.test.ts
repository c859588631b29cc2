import { DynamicModules } from '#/analytics/DynamicModules';
import { StorageKeys } from '#/base/StorageKeys';
import type { Subscription } from '#/lib/Subscription';
import type { PushMessage } from '#/platform/firebase/types';
import { notifications } from '#/platform/notifications';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import type { TokenClaims } from '#/session/types';
import { flushPromises } from '#/testing/flushPromises';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { DeepLinkManager } from '../links/DeepLinkManager';
import { PushNotificationManager as Push } from './PushNotificationManager';

jest.mock('../links/DeepLinkManager', () => ({ DeepLinkManager: { handleLink: jest.fn() } }));
jest.mock('#/platform/notifications', () => ({
  notifications: {
    isPermitted: jest.fn(async () => true),
    requestPermission: jest.fn(async () => true),
    setBadgeCount: jest.fn(async () => {}),
    createChannel: jest.fn(async () => {}),
    show: jest.fn(async () => {}),
    dismissAll: jest.fn(async () => {}),
    onPressed: jest.fn(),
  },
}));

const messaging = {
  getToken: jest.fn(async () => 'device-token'),
  deleteToken: jest.fn(async () => {}),
  getInitialNotification: jest.fn(async (): Promise<PushMessage | null> => null),
  onTokenRefresh: jest.fn(),
  onNotificationOpenedApp: jest.fn<Subscription, [(message: PushMessage) => void]>(),
  onMessage: jest.fn<Subscription, [(message: PushMessage) => void]>(() => ({ remove() {} })),
};

const refreshToken = makeToken({ sub: 'refresh' });
const response = { '/device/FIREBASE/': {} };

async function open(responses: object = response, claims?: TokenClaims) {
  const test = setupTestSession(responses as never);
  SupportedFeatures.updateConfig({ enablePushNotifications: true, enableMParticleBraze: false });
  jest.spyOn(DynamicModules, 'firebase').mockReturnValue({ messaging });
  if (claims) {
    const tokens = { authorisationToken: makeToken(claims), refreshToken };
    await test.signIn(tokens);
  }
  Push.init();
  return {
    ...test,
    /** Simulates an app launch; registration continues in the background. */
    async start() {
      await Push.checkAndRequestPermissionBraze();
      await Push.requestInitialTokenRegistrationIfNeeded();
      await flushPromises();
      return test.storage.get(StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS);
    },
    getRegistrations: () => test.requests.filter(({ path }) => path.startsWith('/device')),
  };
}
beforeEach(() => jest.clearAllMocks());

it.each<[string, TokenClaims, object]>([
  ['user', { sub: 'ann' }, {}],
  ['guest', { gue: true }, { guestUserRefreshToken: refreshToken }],
])('registers the device of a %s only once', async (_who, claims, addition) => {
  const { start, getRegistrations } = await open(response, claims);
  await expect(start()).resolves.toBe('success');
  await start();
  const [registration, ...others] = getRegistrations();
  expect(others).toEqual([]);
  expect(registration?.body).toMatchObject({
    deviceToken: 'device-token',
    deviceType: 'MOBILE',
    platformType: 'ANDROID',
    ...addition,
  });
  expect(Object(registration?.body).guestUserRefreshToken).toBe(claims.gue && refreshToken);
});

it('retries on the next launch after a denied permission, a failure or a sign-out', async () => {
  const signedOut = await open();
  await expect(signedOut.start()).resolves.toBeNull();
  expect(signedOut.getRegistrations()).toEqual([]);

  const { answers, start, getRegistrations } = await open({}, { sub: 'ann' });
  jest.mocked(notifications.isPermitted).mockResolvedValueOnce(false);
  jest.mocked(notifications.requestPermission).mockResolvedValueOnce(false);
  await expect(start()).resolves.toBeNull();
  await expect(start()).resolves.toBe('failed');
  Object.assign(answers, response);
  await expect(start()).resolves.toBe('success');
  expect(getRegistrations()).toHaveLength(2);
});

it('invalidates the token after an offline sign-out, before the next user registers', async () => {
  const { getRegistrations, signIn, start } = await open(response, { sub: 'ann' });
  await start();
  messaging.deleteToken.mockRejectedValue(new Error('SERVICE_NOT_AVAILABLE'));
  await Push.forgetUser();
  await AuthenticationManager.updateTokens({});
  await start();
  expect(notifications.dismissAll).toHaveBeenCalled();
  // It was sent to the user who is gone.
  await Push.handleDisplayNotification({ notification: { title: 'For Ann' } });
  expect(notifications.show).not.toHaveBeenCalled();

  messaging.deleteToken.mockReset().mockImplementation(async () => {
    messaging.getToken.mockResolvedValueOnce('next-token');
  });
  await signIn({ authorisationToken: makeToken({ sub: 'bob' }), refreshToken });
  await expect(start()).resolves.toBe('success');
  await start();
  const tokens = getRegistrations().map(({ body }) => Object(body).deviceToken);
  expect(tokens).toEqual(['device-token', 'next-token']);
  expect(messaging.deleteToken).toHaveBeenCalledTimes(1);
});

it('invalidates the token of a session that ended without a purge', async () => {
  const { start } = await open(response, { sub: 'ann' });
  await start();
  await Push.releaseToken();
  expect(messaging.deleteToken).not.toHaveBeenCalled();
  await AuthenticationManager.updateTokens({});
  await Push.releaseToken();
  await Push.releaseToken();
  expect(messaging.deleteToken).toHaveBeenCalledTimes(1);
});

it('registers with mParticle instead when the realm enables it, once the SDK is available', async () => {
  const { start, getRegistrations } = await open(response, { sub: 'ann' });
  SupportedFeatures.updateConfig({ enableMParticleBraze: true });
  jest.replaceProperty(
    SupportedFeatures.static as { enableFirebaseMessaging: boolean },
    'enableFirebaseMessaging',
    true,
  );
  await expect(start()).resolves.toBeNull();
  const logPushRegistration = jest.fn();
  jest.spyOn(DynamicModules, 'mParticle').mockReturnValue({ logPushRegistration } as never);
  await expect(start()).resolves.toBe('success');
  await start();
  expect(logPushRegistration.mock.calls).toEqual([['device-token', undefined]]);
  expect(getRegistrations()).toEqual([]);
});

it('displays foreground notifications and opens their links', async () => {
  await open();
  Push.createListeners();
  Push.createListeners();
  expect(messaging.onMessage).toHaveBeenCalledTimes(1);
  const message = { notification: { title: 'Live now' }, data: { url: 'club://live/1' } };
  messaging.onMessage.mock.calls[0]?.[0](message);
  await flushPromises();
  const shown = { title: 'Live now', data: message.data };
  expect(notifications.show).toHaveBeenCalledWith(expect.objectContaining(shown));

  messaging.onNotificationOpenedApp.mock.calls[0]?.[0]({ data: { url: 7 } });
  messaging.onNotificationOpenedApp.mock.calls[0]?.[0](message);
  jest.mocked(notifications.onPressed).mock.calls[0]?.[0]({ url: 'club://live/2' });
  // Android also returns it as the one that launched the app.
  messaging.getInitialNotification.mockResolvedValueOnce(message);
  await Push.handleInitialNotification();
  const links = jest.mocked(DeepLinkManager.handleLink).mock.calls;
  expect(links).toEqual([['club://live/1'], ['club://live/2']]);
});

it('shows all foreground notifications in one Android channel', async () => {
  await open();
  for (const title of ['One', 'Two']) {
    await Push.handleDisplayNotification({ notification: { title } });
  }
  const created = jest.mocked(notifications.createChannel).mock.calls.map(([id]) => id);
  const used = jest.mocked(notifications.show).mock.calls.map(([{ channelId }]) => channelId);
  expect(new Set([...created, ...used]).size).toBe(1);
});

it('opens the link of the notification that started a new activity for the running app', async () => {
  await open();
  Push.listenersCreated = false;
  Push.createListeners();
  const opened = { messageId: '1', data: { url: 'club://live/1' } };
  messaging.onNotificationOpenedApp.mock.lastCall?.[0](opened);
  messaging.getInitialNotification
    .mockResolvedValueOnce(opened)
    .mockResolvedValueOnce({ messageId: '2', data: { url: 'club://live/2' } });
  await Push.handleRestartNotification();
  await Push.handleRestartNotification();
  const links = jest.mocked(DeepLinkManager.handleLink).mock.calls;
  expect(links).toEqual([['club://live/1'], ['club://live/2']]);
});

it('opens the link of the notification that launched the app once', async () => {
  await open();
  Push.isInitialNotificationConsumed = false;
  for (const data of [{}, { url: 'club://live/3' }, { url: 'club://live/3' }]) {
    messaging.getInitialNotification.mockResolvedValueOnce({ data });
    await Push.handleInitialNotification();
  }
  expect(jest.mocked(DeepLinkManager.handleLink).mock.calls).toEqual([['club://live/3']]);
});
