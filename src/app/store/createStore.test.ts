import AsyncStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync } from 'expo-secure-store';
import { AppState } from 'react-native';
import { UserChangedError } from '#/base/logging/errors';
import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { SettingsActions } from '#/base/state/settings/actions';
import { setStore, store } from '#/base/store';
import { MenuActions } from '#/flows/menu/actions';
import type { NavigationMenu } from '#/flows/menu/types';
import { TextActions } from '#/flows/text/actions';
import { TextApi } from '#/flows/text/api';
import { getLabel } from '#/labels/getLabel';
import { getBottomTabs } from '#/navigation/bottomTabs';
import type { Report } from '#/platform/errorReporting/types';
import { keyValueStore } from '#/platform/keyValueStore';
import { protectedStore } from '#/platform/protectedStore';
import { AccountReduxActions } from '#/profiles/account/creators';
import { AuthenticationActions } from '#/session/authentication/actions';
import { damage } from '#/testing/damage';
import { makeToken } from '#/testing/makeToken';
import { createStore } from './createStore';

const homeTab = { title: 'Home', type: 'SECTION', data: { section: 'home' }, style: {} } as const;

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

describe('data that was saved for another user', () => {
  const sign = (claims?: object) =>
    protectedStore.set(StorageKeys.AUTH_TOKEN, claims ? makeToken(claims) : '');

  /** Saves one user's data, without the purge that should follow. */
  async function saveFor(claims: object) {
    await sign(claims);
    const { dispatch } = await start();
    dispatch(AuthenticationActions.updateSession({ tokens: {}, user: { rpd: {}, ...claims } }));
    const preferences = { audioLanguage: 'de_DE', language: 'en_US', parentalPin: '4711' };
    dispatch(AccountReduxActions.fetchUserPreferencesSuccess(preferences));
    const menu: NavigationMenu = { type: 'PRIMARY', layout: 'BOTTOM', items: [homeTab] };
    dispatch(MenuActions.fetchSuccess({ menus: [menu], deviceType: 'MOBILE' }));
    await jest.advanceTimersByTimeAsync(1000);
  }

  it.each([
    ['a member', { sub: 'ann' }, 'another member', { sub: 'bo' }],
    ['a member', { sub: 'ann' }, 'a guest', { sub: 'guest', gue: true }],
    ['a member', { sub: 'ann' }, 'nobody', undefined],
    ['a guest', { sub: 'guest', gue: true }, 'a member', { sub: 'ann' }],
    ['a profile', { sub: 'ann', pro: { id: '1' } }, 'another', { sub: 'ann', pro: { id: '2' } }],
  ])('of %s %j is deleted when the next launch is for %s %j', async (_a, previous, _b, next) => {
    await saveFor(previous);
    expect((await start()).getState()).toMatchObject({
      account: { userPreferences: { data: { audioLanguage: 'de_DE', parentalPin: '4711' } } },
      menu: { menus: [{ items: [{ title: 'Home' }] }] },
    });
    await sign(next);
    const { account, menu } = (await start()).getState();
    expect(account.userPreferences?.data).toEqual({ language: 'en_US' });
    expect(menu.menus).toBeNull();
    expect(await keyValueStore.get('store.account')).not.toContain('de_DE');
    expect(await keyValueStore.get('store.menu')).toBeNull();
    // Even if the first user returns.
    await sign(previous);
    expect((await start()).getState().account.userPreferences?.data?.parentalPin).toBeUndefined();
  });

  it('is not what an earlier version saved for the whole account', async () => {
    const viewer = { sub: 'ann', pro: { id: '1' } };
    await saveFor(viewer);
    for (const key of ['store.account', 'store.menu']) {
      const saved = JSON.parse((await keyValueStore.get(key)) ?? '');
      await keyValueStore.set(key, JSON.stringify({ ...saved, owner: { sub: 'ann' } }));
    }
    const { account, menu } = (await start()).getState();
    expect(account.userPreferences?.data?.audioLanguage).toBe('de_DE');
    expect(menu.menus).toHaveLength(1);
  });

  it('includes credentials that could not be deleted', async () => {
    await saveFor({ sub: 'ann' });
    const { dispatch } = await start();
    jest.mocked(deleteItemAsync).mockRejectedValueOnce(new Error('locked'));
    dispatch(AppActions.purge());
    await sign({ sub: 'bo' });
    dispatch(AuthenticationActions.updateSession({ tokens: {}, user: { rpd: {}, sub: 'bo' } }));
    await jest.advanceTimersByTimeAsync(1000);
    expect((await start()).getState().account.userPreferences?.data?.parentalPin).toBeUndefined();
  });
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
  const saved = {
    account: { accountInformation: { data: {} }, userPreferences: { data: { language: 'en_US' } } },
    menu: { menus: [{ layout: 'BOTTOM', items: [homeTab] }], defaultMenu: homeTab },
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

it('reports an error of our own code that a saga catches, once', async () => {
  const { errorReporting } = jest.requireMock('#/platform/errorReporting');
  const store = await start();
  const get = jest.spyOn(TextApi, 'get');
  get.mockRejectedValueOnce(new UserChangedError());
  get.mockRejectedValueOnce(new TypeError('items is undefined'));
  errorReporting.capture.mockClear();
  for (const name of ['terms', 'privacy']) {
    store.dispatch(TextActions.fetchRequest({ name }));
    await jest.advanceTimersByTimeAsync(0);
  }
  const messages = errorReporting.capture.mock.calls.map(([{ message }]: [Report]) => message);
  expect(messages).toEqual(['JSError:Saga:items is undefined:']);
});
