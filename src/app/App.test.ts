import { ConsentManager } from '#/analytics/ConsentManager';
import { lateImports } from '#/base/lateImports';
import { AppActions } from '#/base/state/app/actions';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { dispatch, store } from '#/base/store';
import { showMissingInformationPopUp } from '#/chrome/startUpPopUps';
import { WebSocketManager } from '#/live/WebSocketManager';
import { AppScreenState } from '#/navigation/AppScreenState';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { NavigationState } from '#/navigation/NavigationState';
import { PushNotificationManager } from '#/navigation/push/PushNotificationManager';
import { appState, type DeviceAppState } from '#/platform/appState';
import { navigation } from '#/platform/navigation';
import type { NetworkState } from '#/platform/reachability';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { flushPromises } from '#/testing/flushPromises';
import { makeToken } from '#/testing/makeToken';
import { setupTestSession } from '#/testing/setupTestSession';
import { OTAManager } from '#/updates/OTAManager';
import { App } from './App';
import { getAppScreenState } from './getAppScreenState';
import { startApp } from './startApp';
import { runStartUp } from './startUp';

jest.mock('./getAppScreenState', () => ({ getAppScreenState: jest.fn() }));
jest.mock('./startApp', () => ({ startApp: jest.fn() }));
jest.mock('./startUp', () => ({ runStartUp: jest.fn() }));
jest.mock('#/chrome/startUpPopUps', () => ({
  showMissingInformationPopUp: jest.fn(),
  showPartitionsPopUp: jest.fn(),
}));

const subscription = { remove: () => undefined };

/** A promise that the test resolves manually. */
function promise<Value = void>() {
  let keep: (value: Value) => void = () => undefined;
  const made = new Promise<Value>(resolve => {
    keep = resolve;
  });
  return { made, keep };
}

/** Creates the app without screens; the test emits the native events. */
function openApp() {
  const test = setupTestSession();
  const launched = jest.spyOn(navigation, 'onAppLaunched').mockReturnValue(subscription);
  const addListener = jest.spyOn(NavigationState, 'addEventListener').mockReturnValue(subscription);
  const app = new App(Promise.resolve());
  const hear = (name: string) => addListener.mock.calls.find(([event]) => event === name)?.[1]();
  return {
    ...test,
    app,
    launch: () => launched.mock.lastCall?.[0](),
    hear,
    async showState(state: AppScreenState) {
      jest.mocked(getAppScreenState).mockResolvedValueOnce(state);
      await app.handleStoreUpdate();
    },
  };
}

async function launchApp() {
  const test = openApp();
  test.launch();
  await flushPromises();
  jest.mocked(startApp).mockClear();
  return test;
}

beforeEach(() => {
  jest.restoreAllMocks();
  for (const mock of [startApp, runStartUp, showMissingInformationPopUp]) {
    jest.mocked(mock).mockReset();
  }
});

test('starts once when the launch event fires twice', async () => {
  const start = promise();
  jest.mocked(runStartUp).mockReturnValue(start.made);
  const { app, launch } = openApp();
  launch();
  launch();
  await app.handleStoreUpdate();
  expect(startApp).not.toHaveBeenCalled();
  start.keep();
  await flushPromises();
  launch();
  await flushPromises();
  expect(runStartUp).toHaveBeenCalledTimes(1);
  expect(startApp).toHaveBeenLastCalledWith(AppScreenState.SPLASH_ROOT, false);
});

test('a stale root never replaces a newer one', async () => {
  const { app } = await launchApp();
  const [slow, fast] = [promise<AppScreenState>(), promise<AppScreenState>()];
  jest
    .mocked(getAppScreenState)
    .mockReturnValueOnce(slow.made)
    .mockReturnValueOnce(fast.made)
    .mockResolvedValueOnce(AppScreenState.GUEST);
  const updates = [app.handleStoreUpdate(), app.handleStoreUpdate()];
  fast.keep(AppScreenState.GUEST);
  slow.keep(AppScreenState.LOGIN);
  await Promise.all(updates);
  await app.handleStoreUpdate();
  expect(jest.mocked(startApp).mock.calls).toEqual([[AppScreenState.GUEST, true]]);
});

test('recomputes the feature flags once, when a failed start-up is completed', async () => {
  const { app } = await launchApp();
  const setup = jest.spyOn(SupportedFeatures, 'setup').mockReturnValue();
  await app.handleStoreUpdate();
  expect(setup).not.toHaveBeenCalled();
  for (const lastInitFetchedAt of [1, 2]) {
    dispatch(AppActions.update({ lastInitFetchedAt }));
    await app.handleStoreUpdate();
  }
  expect(setup).toHaveBeenCalledTimes(1);
});

describe('when the network comes back', () => {
  const offline: NetworkState = { type: 'none', isConnected: false, isInternetReachable: false };
  const online: NetworkState = { type: 'wifi', isConnected: true, isInternetReachable: null };

  async function openOffline() {
    const test = await launchApp();
    dispatch(ConnectionStateActions.updateNetwork(offline));
    const start = promise();
    const init = jest.fn(() => start.made);
    Object.assign(lateImports, { session: { init } });
    return { ...test, init, start };
  }

  test('retries an offline start-up once, however many events arrive', async () => {
    const { app, init, start } = await openOffline();
    await app.handleConnectivityChange({ ...online, isInternetReachable: false });
    expect(init).not.toHaveBeenCalled();

    const changes = [app.handleConnectivityChange(online), app.handleConnectivityChange(online)];
    await flushPromises();
    const loss = app.handleConnectivityChange(offline);
    start.keep();
    await Promise.all([...changes, loss]);
    const options = { shouldShowUserProfilesSelector: true, shouldUpdateLanguageAlignment: true };
    expect(init.mock.calls).toEqual([[options]]);
    // The latest event wins, even though the re-init delayed the earlier ones.
    expect(store.getState().data.connectionState.isOffline).toBe(true);
  });

  test('does not interrupt a user whose start-up has completed', async () => {
    const { app, init, signIn } = await openOffline();
    await signIn({ authorisationToken: makeToken({ sub: 'guest', gue: true }) });
    dispatch(AppActions.update({ lastInitFetchedAt: 1 }));
    await app.handleConnectivityChange(online);
    expect(init).not.toHaveBeenCalled();
    expect(store.getState().data.connectionState.isOffline).toBe(false);
  });
});

test.each<[DeviceAppState[], string[]]>([
  [
    ['background', 'active'],
    ['disconnect', 'reconnect'],
  ],
  [
    ['inactive', 'active', 'inactive', 'background', 'active'],
    ['disconnect', 'reconnect'],
  ],
  [['active', 'background', 'background'], ['disconnect']],
])('the WebSocket tracks the app states %j', async (states, expected) => {
  const calls: string[] = [];
  for (const name of ['disconnect', 'reconnect'] as const) {
    jest.spyOn(WebSocketManager, name).mockImplementation(() => void calls.push(name));
  }
  jest.spyOn(DeepLinkManager, 'createListener').mockReturnValue();
  const listen = jest.spyOn(appState, 'addListener').mockReturnValue(subscription);
  const { hear, showState } = await launchApp();
  hear('stackReady');
  expect(listen).not.toHaveBeenCalled();
  await showState(AppScreenState.GUEST);
  hear('stackReady');
  hear('stackReady');
  expect(listen).toHaveBeenCalledTimes(1);
  for (const state of states) listen.mock.lastCall?.[0](state);
  expect(calls).toEqual(expected);
});

describe('after the splash screen', () => {
  function watch() {
    jest.spyOn(ConsentManager, 'startAnalyticsTracking').mockResolvedValue();
    jest.spyOn(ConsentManager, 'askForConsent').mockResolvedValue();
    return {
      checkUpdate: jest.spyOn(OTAManager, 'checkUpdate').mockResolvedValue(),
      openLink: jest.spyOn(DeepLinkManager, 'handleInitialUrl').mockResolvedValue(),
      askForPush: jest.spyOn(PushNotificationManager, 'checkAndRequestPermissionBraze'),
    };
  }

  test('opens the initial deep link even if an earlier step fails', async () => {
    const { askForPush, checkUpdate, openLink } = watch();
    askForPush.mockRejectedValue(new Error('no push here'));
    const { hear, showState } = await launchApp();
    await showState(AppScreenState.APP);
    hear('appReady');
    await flushPromises();
    expect(openLink).toHaveBeenCalledTimes(1);

    const waiting = jest.fn();
    NavigationState.setAppStartCb(waiting);
    hear('appReady');
    await flushPromises();
    expect([waiting, openLink, checkUpdate].map(({ mock }) => mock.calls.length)).toEqual([
      1, 1, 1,
    ]);
  });

  test('finishes the end of a push registration at the sign-in', async () => {
    const { askForPush } = watch();
    const releaseToken = jest.spyOn(PushNotificationManager, 'releaseToken').mockResolvedValue();
    const { hear, showState } = await launchApp();
    await showState(AppScreenState.LOGIN);
    hear('appReady');
    await flushPromises();
    expect(releaseToken).toHaveBeenCalledTimes(1);
    expect(askForPush).not.toHaveBeenCalled();
  });

  test('shows no further prompts after the user signs out', async () => {
    const { askForPush } = watch();
    const response = promise();
    askForPush.mockReturnValue(response.made);
    const { hear, showState } = await launchApp();
    await showState(AppScreenState.APP);
    hear('appReady');
    await flushPromises();
    await showState(AppScreenState.SPLASH_ROOT);
    response.keep();
    await flushPromises();
    expect(showMissingInformationPopUp).not.toHaveBeenCalled();
  });
});
