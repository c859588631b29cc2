import { StorageKeys } from '#/base/StorageKeys';
import { AppActions } from '#/base/state/app/actions';
import { setStore } from '#/base/store';
import { AnimatedHeroState } from '#/browse/heroes/AnimatedHeroState';
import { getRowScrollOffset, saveRowScrollOffset } from '#/browse/rows/rowPlaces';
import { WidgetManager } from '#/navigation/widget/WidgetManager';
import { errorReporting } from '#/platform/errorReporting';
import { UserProfileActions } from '#/profiles/userProfile/actions';
import { DependencyManager } from '#/realm/DependencyManager';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import { AuthenticationActions } from '#/session/authentication/actions';
import { flushPromises } from '#/testing/flushPromises';
import { createStore } from './createStore';

const ENVELOPE = 'LIVERAMP_ATS_ENVELOPE';
const OF_THE_ACCOUNT = [
  'ADOBE_DCR_CLIENT_ID',
  StorageKeys.FIREBASE_TOKEN_REQUEST_STATUS,
  StorageKeys.PROFILE_LOCK,
];

it.each([
  ['another account', AppActions.purge(), []],
  ['another profile', AppActions.profileSwitchPurge(), [...OF_THE_ACCOUNT, 'PIN', 'STEPS']],
])('leaves %s nothing of the previous viewer outside the store', async (_name, purge, kept) => {
  jest.mocked(errorReporting.clearBreadcrumbs).mockClear();
  const storageService = new MemoryStorageProvider();
  DependencyManager.instance = { storageService } as unknown as DependencyManager;
  for (const key of [ENVELOPE, ...OF_THE_ACCOUNT]) await storageService.set(key, 'of Ann');
  AnimatedHeroState.setAnimatedHero({ entityId: 7, entityType: 'VOD' });
  saveRowScrollOffset('home/1', 300);
  const { dispose, store } = createStore();
  store.dispatch(UserProfileActions.updateStoredPin({ pin: '2580' }));

  store.dispatch(purge);
  await flushPromises();
  const found: string[] = store.getState().userProfile.pin ? ['PIN'] : [];
  if (!jest.mocked(errorReporting.clearBreadcrumbs).mock.calls.length) found.push('STEPS');
  for (const key of [ENVELOPE, ...OF_THE_ACCOUNT]) {
    if (await storageService.get(key)) found.push(key);
  }
  expect(found.sort()).toEqual([...kept].sort());
  expect([AnimatedHeroState.isAnimatedHero(7), getRowScrollOffset('home/1')]).toEqual([false, 0]);
  dispose();
});

it.each([
  ['a member who leaves', { sub: 'ann' }, [[[]]]],
  ['a guest who signs in', { sub: 'guest', gue: true }, []],
])('empties the widget only for a member: %s', async (_name, claims, calls) => {
  const setEvents = jest.spyOn(WidgetManager, 'setUpcomingEvents').mockReset();
  const { dispose, store } = createStore();
  setStore(store);
  store.dispatch(AuthenticationActions.updateSession({ tokens: {}, user: { rpd: {}, ...claims } }));
  store.dispatch(AppActions.purge());
  await flushPromises();
  expect(setEvents.mock.calls).toEqual(calls);
  dispose();
});
