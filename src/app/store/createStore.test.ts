import AsyncStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync } from 'expo-secure-store';
import { AppState } from 'react-native';
import { AppActions } from '#/base/state/app/actions';
import { SettingsActions } from '#/base/state/settings/actions';
import { setStore, store } from '#/base/store';
import { getLabel } from '#/labels/getLabel';
import { getBottomTabs } from '#/navigation/bottomTabs';
import { keyValueStore } from '#/platform/keyValueStore';
import { AccountReduxActions } from '#/profiles/account/creators';
import { damage } from '#/testing/damage';
import { createStore } from './createStore';

async function start() {
  const { store, restored } = createStore();
  await restored;
  return store;
}

const readPlainStore = async () =>
  JSON.stringify(await AsyncStorage.multiGet([...(await AsyncStorage.getAllKeys())]));

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

it('debounces writes and restores the state after a restart', async () => {
  const store = await start();
  const setItem = jest.mocked(AsyncStorage.setItem).mockClear();
  for (let change = 0; change < 10; change += 1) {
    store.dispatch(SettingsActions.update({ key: 'playbackQuality', value: `${change}` }));
    await jest.advanceTimersByTimeAsync(500);
  }
  expect(setItem).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(500);
  expect(setItem).toHaveBeenCalledTimes(1);

  expect((await start()).getState().settings).toMatchObject({
    downloadQuality: 'HIGH',
    playbackQuality: '9',
  });
});

it('writes a change at once when the app goes to the background', async () => {
  const addListener = jest.spyOn(AppState, 'addEventListener');
  const store = await start();
  store.dispatch(SettingsActions.update({ key: 'playbackQuality', value: 'low' }));
  addListener.mock.lastCall?.[1]('background');
  await jest.advanceTimersByTimeAsync(0);
  expect(await readPlainStore()).toContain('low');
});

it('keeps credentials out of plain storage and away from the next user', async () => {
  const credentials = {
    parentalPin: '4711',
    pluginAccessTokens: '{"client":"plugin-secret"}',
    videoOverlayToken: 'overlay-secret',
  };
  const store = await start();
  const preferences = { autoAdvance: true, language: 'en_US', ...credentials };
  store.dispatch(AccountReduxActions.fetchUserPreferencesSuccess(preferences));
  await jest.advanceTimersByTimeAsync(1000);

  expect(await readPlainStore()).toContain('autoAdvance');
  expect(await readPlainStore()).not.toMatch(/4711|secret/);
  const restarted = await start();
  expect(restarted.getState().account.userPreferences?.data).toMatchObject(preferences);

  restarted.dispatch(AppActions.purge());
  await jest.advanceTimersByTimeAsync(1000);
  expect((await start()).getState().account.userPreferences?.data).toEqual({ language: 'en_US' });
});

it('resets the loading and error flags of the previous launch', async () => {
  const menu = { menus: [], isFetching: true, isBottomMenuLoading: true, error: true };
  const language = { setLanguage: 'es_MX', isFetching: true, error: true };
  await keyValueStore.set('store.menu', JSON.stringify(menu));
  await keyValueStore.set('store.services', JSON.stringify({ language }));

  const state = (await start()).getState();
  expect(state.menu).toMatchObject({ isFetching: false, isBottomMenuLoading: false, error: false });
  expect(state.services.language).toMatchObject({
    setLanguage: 'es_MX',
    languageAlignment: 'left',
    isFetching: false,
    error: false,
  });
});

it('resets a slice whose stored value is corrupt', async () => {
  await keyValueStore.set('store.settings', '{"downloadQuality":"LO');
  await keyValueStore.set('store.lab', '{"enableLabs":true}');
  const { lab, settings } = (await start()).getState();
  expect(settings.downloadQuality).toBe('HIGH');
  expect(lab.enableLabs).toBe(true);
});

it('has tabs and labels with one damaged field in the saved state, whichever it is', async () => {
  const items = [{ title: 'Home', type: 'SECTION', data: { section: 'home' }, style: {} }];
  const saved = {
    account: { accountInformation: { data: {} }, userPreferences: { data: { language: 'en_US' } } },
    menu: { menus: [{ layout: 'BOTTOM', items }], defaultMenu: items[0] },
    services: { language: { setLanguage: 'en_US', translations: { ok: 'OK' } } },
  };
  for (const [description, damaged] of damage(saved)) {
    for (const [slice, value] of Object.entries(damaged)) {
      await keyValueStore.set(`store.${slice}`, JSON.stringify(value));
    }
    setStore(await start());
    expect([description, getBottomTabs(store.getState()).length > 0]).toEqual([description, true]);
    expect([description, getLabel('ok')]).toEqual([description, expect.any(String)]);
  }
});

it('keeps saving after restoring incompatible state', async () => {
  await keyValueStore.set('store.account', '{"linkedAccounts":null}');
  const store = await start();
  store.dispatch(SettingsActions.update({ key: 'playbackQuality', value: 'low' }));
  await jest.advanceTimersByTimeAsync(1000);
  expect(await readPlainStore()).toContain('"playbackQuality\\":\\"low');
});

it('clears user data from plain storage even when secure storage fails', async () => {
  const store = await start();
  store.dispatch(AccountReduxActions.fetchUserPreferencesSuccess({ autoAdvance: true }));
  await jest.advanceTimersByTimeAsync(1000);
  jest.mocked(deleteItemAsync).mockRejectedValueOnce(new Error('locked'));
  store.dispatch(AppActions.purge());
  await jest.advanceTimersByTimeAsync(1000);
  expect(await readPlainStore()).not.toContain('autoAdvance');
});
