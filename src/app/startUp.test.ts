import AsyncStorage from '@react-native-async-storage/async-storage';
import { ConsentManager } from '#/analytics/ConsentManager';
import { DynamicModules } from '#/analytics/DynamicModules';
import { DeviceInfo } from '#/base/DeviceInfo';
import { LoggerService } from '#/base/logging/LoggerService';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { dispatch, setStore, store } from '#/base/store';
import { LiveEventActions } from '#/flows/liveEvent/actions';
import { Emitter } from '#/lib/Emitter';
import { WebSocketManager } from '#/live/WebSocketManager';
import { AppScreenState } from '#/navigation/AppScreenState';
import { ComponentIds } from '#/navigation/ComponentIds';
import { DeepLinkManager } from '#/navigation/links/DeepLinkManager';
import { Screens } from '#/navigation/Screens';
import { dialog } from '#/platform/dialog';
import { keyValueStore } from '#/platform/keyValueStore';
import { launchScreen } from '#/platform/launchScreen';
import { host, navigation } from '#/platform/navigation';
import { protectedStore } from '#/platform/protectedStore';
import { transport } from '#/platform/transport';
import { clearTimeoutsAfterEach } from '#/testing/clearTimeoutsAfterEach';
import { makeToken } from '#/testing/makeToken';
import { waitUntil } from '#/testing/waitUntil';
import { App } from './App';
import { registerLateImports } from './registerLateImports';
import { startApp } from './startApp';
import { type CreatedStore, createStore } from './store/createStore';

jest.mock('#/platform/transport', () => ({ transport: jest.fn() }));
jest.mock('#/platform/liveMessages', () => ({
  openLiveConnection: async () => ({ listenTo: jest.fn() }),
}));

const guest = makeToken({ sub: 'guest', gue: true });
const news = { title: 'News', type: 'VIEW', data: { view: 'news' } };
const startData = {
  authentication: { authorisationToken: guest, refreshToken: guest },
  menu: { menus: [{ layout: 'BOTTOM', items: [news] }] },
};

const respond: typeof transport = async url => ({
  ok: true,
  status: 200,
  url,
  headers: { get: name => (name === 'Content-Type' ? 'application/json' : null) },
  json: async () => (url.includes('/v1/init') ? startData : { events: [] }),
  text: async () => '{}',
});

const Empty = () => null;
for (const name of Object.values(Screens)) {
  navigation.registerScreen(
    name,
    () => Empty,
    () => Empty,
  );
}
registerLateImports();
host.launch();

let created: CreatedStore;

const getTabs = () =>
  host.tree.root.get()?.tabs?.stacks.map(({ screens: [screen] }) => screen?.name) ?? [];

/** Starts the app on a fresh install and dismisses the splash, as the splash screen would. */
async function startOnNewDevice(): Promise<App> {
  await navigation.setRoot({ component: { name: Screens.UPGRADE } });
  await AsyncStorage.clear();
  for (const key of ['authToken', 'refresh']) await protectedStore.remove(key);
  created = createStore();
  setStore(created.store);
  const app = new App(created.restored);
  // The first splash has no stack; the one inside a stack means that start-up has finished.
  await waitUntil(() => host.tree.rootStack?.isFixed === false && getTabs().length === 0);
  dispatch(AppActions.update({ showSplashRoot: false }));
  await waitUntil(() => getTabs().length > 0);
  return app;
}

beforeEach(() => {
  jest.restoreAllMocks();
  // The apps of earlier tests still listen to theirs.
  jest.replaceProperty(WebSocketManager, 'connected', new Emitter());
});
afterEach(() => created.dispose());
// The splash screen is dismissed after a delay.
clearTimeoutsAfterEach();

test('a first launch goes from the splash to the menu tabs as a guest', async () => {
  const logged = jest.spyOn(LoggerService, 'logError');
  const keepLaunchScreen = jest.spyOn(launchScreen, 'keep');
  jest.mocked(transport).mockImplementation(respond);
  const app = await startOnNewDevice();
  expect(app.appScreenState).toBe(AppScreenState.GUEST);
  expect(getTabs()).toEqual(['news']);
  expect(logged).not.toHaveBeenCalled();
  // Otherwise the screen is blank until the splash renders.
  expect(keepLaunchScreen).toHaveBeenCalledTimes(1);
});

test('ignores the launch link after a restart in a new time zone', async () => {
  DeepLinkManager.isInitialUrlConsumed = false;
  await keyValueStore.set(StorageKeys.TIMEZONE_RESTART, String(Date.now()));
  await startOnNewDevice();
  expect(DeepLinkManager.isInitialUrlConsumed).toBe(true);
});

test('fetches the live events once per connection, not before the first', async () => {
  const request = jest.mocked(transport).mockClear().mockImplementation(respond);
  const countRequests = () => request.mock.calls.filter(([url]) => url.includes('live')).length;
  await startOnNewDevice();
  jest.useFakeTimers();
  for (const count of [0, 1, 2]) {
    await jest.advanceTimersByTimeAsync(2000);
    expect(countRequests()).toBe(count);
    WebSocketManager.connected.emit();
  }
  jest.useRealTimers();
});

test('fetches the live events again after each connection', async () => {
  await startOnNewDevice();
  const isFetching = () => store.getState().liveEvent.isFetching;
  jest.useFakeTimers();
  for (let connection = 0; connection < 2; connection += 1) {
    dispatch(LiveEventActions.fetchFailure());
    WebSocketManager.connected.emit();
    expect(isFetching()).toBe(false);
    jest.advanceTimersByTime(2000);
    expect(isFetching()).toBe(true);
  }
  jest.useRealTimers();
});

test.each([
  [
    'only once',
    () => LiveEventActions.fetchSuccess({ events: [], totalResults: 0 } as never),
    false,
  ],
  ['again if that fails', () => LiveEventActions.fetchFailure(), true],
])('fetches the live events after an early connection %s', async (_case, response, isFetching) => {
  const app = await startOnNewDevice();
  jest.useFakeTimers();
  app.appScreenState = AppScreenState.SPLASH_ROOT;
  WebSocketManager.connected.emit();
  app.appScreenState = AppScreenState.GUEST;
  dispatch(LiveEventActions.fetchRequest({} as never));
  dispatch(response());
  jest.advanceTimersByTime(2000);
  expect(store.getState().liveEvent.isFetching).toBe(isFetching);
  jest.useRealTimers();
});

test('falls back to the built-in tabs when start-up steps fail', async () => {
  const failure = new Error('This phone can not do that');
  jest.spyOn(LoggerService, 'logError').mockImplementation(() => undefined);
  jest.spyOn(dialog, 'alert').mockImplementation(() => undefined);
  jest.spyOn(DeviceInfo, 'init').mockRejectedValue(failure);
  jest.spyOn(DynamicModules, 'init').mockRejectedValue(failure);
  jest.spyOn(ConsentManager, 'init').mockRejectedValue(failure);
  jest.mocked(transport).mockRejectedValue(new TypeError('Failed to fetch'));
  const app = await startOnNewDevice();
  expect(app.appScreenState).toBe(AppScreenState.APP);
  expect(getTabs()).toHaveLength(5);
  expect(store.getState().data.app.dependencyManagerIsLoading).toBe(false);
});

it('closes the old player at once when the root is replaced, not a video opened since', async () => {
  await startOnNewDevice();
  const findPlayer = () => host.tree.find(ComponentIds.VIDEO_OVERLAY);
  await waitUntil(() => Boolean(findPlayer()));
  startApp(AppScreenState.GUEST, false);
  await Promise.resolve();
  expect(findPlayer()).toBeUndefined();
  await waitUntil(() => Boolean(findPlayer()));
});
