import { ConnectionStateActions } from '#/base/state/connection/actions';
import { dispatch, store } from '#/base/store';
import { MenuActions } from '#/flows/menu/actions';
import { dialog } from '#/platform/dialog';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { getBottomTabs, getScreenForBottomTab } from './bottomTabs';
import { getCMSScreen } from './getCMSScreen';
import { NavigationState } from './NavigationState';
import { dismissModal, navigate, navigateToPartitions, navigateToScreenOrTab } from './navigate';
import { Screens } from './Screens';

const goOffline = () =>
  dispatch(
    ConnectionStateActions.updateNetwork({
      type: 'none',
      isConnected: false,
      isInternetReachable: false,
    }),
  );

it('opens only known screens, requires a component id and sets the title', async () => {
  const { getFront, getOptions } = await setupTestNavigation();
  const componentId = getFront()?.id;
  const done = jest.fn();
  navigate({ componentId, screen: 'nowhere' }, done);
  navigate({ screen: Screens.NEWS }, done);
  await settle();
  expect(done).not.toHaveBeenCalled();
  expect(getFront()?.id).toBe(componentId);

  const options = { topBar: { elevation: 4 }, blurOnUnmount: true };
  navigate({ componentId, screen: Screens.NEWS, title: 'Straße', subtitle: '', options }, done);
  await settle();
  expect(done).toHaveBeenCalledTimes(1);
  const front = getFront();
  expect(front).toMatchObject({ name: 'news', props: { navigationType: 'push' } });
  expect(getOptions(front?.id ?? '')).toMatchObject({
    blurOnUnmount: true,
    topBar: { title: { text: 'STRASSE' } },
  });
  expect(getOptions(front?.id ?? '')?.topBar?.elevation).toBeUndefined();
});

it('blocks navigation while offline, except to screens that work offline', async () => {
  const { getFront } = await setupTestNavigation();
  const alert = jest.spyOn(dialog, 'alert').mockReturnValue();
  const componentId = getFront()?.id;
  goOffline();
  navigate({ componentId, screen: Screens.PLAYLIST });
  await settle();
  expect(alert).toHaveBeenCalledTimes(1);
  expect(getFront()?.id).toBe(componentId);
  navigate({ componentId, screen: Screens.DOWNLOADS });
  await settle();
  expect(getFront()?.name).toBe(Screens.DOWNLOADS);
  navigate({ componentId, screen: Screens.NEWS, canNavigateWhileOffline: true });
  await settle();
  expect(getFront()?.name).toBe(Screens.NEWS);
  expect(alert).toHaveBeenCalledTimes(1);
});

const item = (type: string, title: string, data: object) => ({ type, title, data });

describe('with a menu', () => {
  const items = [
    item('VIEW', 'Nothing', { view: 'UNKNOWN_VIEW' }),
    item('SECTION', 'Home', { section: 'Home' }),
    item('SECTION', 'Fights', { section: 'fights' }),
    item('PLUGIN_LINK', 'Chat', { pluginId: '12' }),
  ];

  async function openMenu() {
    const test = await setupTestNavigation([Screens.HOME, Screens.CUSTOM_SECTION, Screens.PLUGIN]);
    const menu = { type: 'PRIMARY', layout: 'BOTTOM', items };
    dispatch(MenuActions.fetchSuccess({ menus: [menu] } as never));
    return test;
  }

  it('selects the tab that shows a screen and passes it the props', async () => {
    const { getFront, getProps } = await openMenu();
    expect(getBottomTabs(store.getState()).map(tab => tab.screen)).toEqual([
      Screens.HOME,
      Screens.CUSTOM_SECTION,
      Screens.PLUGIN,
    ]);
    navigateToScreenOrTab(Screens.CUSTOM_SECTION, { passProps: { section: 'fights', day: '2' } });
    await settle();
    expect(getFront()).toMatchObject({ id: 'customSection_tab', props: { day: '2' } });
    expect(NavigationState.activeBottomTabIndex).toBe(1);

    // A tab that was never opened also receives the props.
    navigateToScreenOrTab(Screens.PLUGIN, { passProps: { pluginId: '12' } });
    await settle();
    expect(getProps('plugin_tab')).toEqual({ pluginId: '12' });
  });

  it('falls back to the built-in tabs if none of its items is usable', async () => {
    await setupTestNavigation();
    const menu = { type: 'PRIMARY', layout: 'BOTTOM', items: items.slice(0, 1) };
    dispatch(MenuActions.fetchSuccess({ menus: [menu] } as never));
    expect(getBottomTabs(store.getState())[0]?.screen).toBe(Screens.SCHEDULE);
  });

  it.each([
    [Screens.CUSTOM_SECTION, { section: 'other' }],
    [Screens.PLUGIN, {}],
    // Titles are compared case-sensitively.
    [Screens.HOME, undefined],
  ])('pushes %s with %j onto the current screen', async (screen, passProps) => {
    const { getFront } = await openMenu();
    navigateToScreenOrTab(screen, { passProps });
    await settle();
    expect(getFront()).toMatchObject({ name: screen, props: { navigationType: 'push' } });
  });
});

it.each([
  ['SECTION', { section: 'LIVE' }, 'live'],
  ['SECTION', { section: 'my-own' }, 'customSection'],
  ['OUTBOUND_LINK', { url: 'https://example.com' }, 'bottomTabWebView'],
  ['VIEW', { view: 'live_stat_events' }, 'liveStatEvents'],
  ['VIEW', { view: 'grid?gridViewConfigId=4' }, 'grid'],
  ['VIEW', { view: 'constructor' }, undefined],
])('maps menu item %s %j to screen %s', (type, data, screen) => {
  expect(getScreenForBottomTab(item(type, 'Tab', data) as never)).toBe(screen);
});

it('uses server-driven collection screens when the realm enables them', () => {
  const screens = [Screens.PLAYLIST, Screens.SERIES, Screens.CMS_SEASON, Screens.SEARCH, 'x'];
  SupportedFeatures.updateConfig({ enableEnhancedMetadataViews: true });
  expect(screens.map(getCMSScreen)).toEqual([
    'cmsPlaylist',
    'cmsSeries',
    'cmsSeason',
    'search',
    'x',
  ]);
  SupportedFeatures.updateConfig({ enableEnhancedMetadataViews: false });
  expect(screens.map(getCMSScreen)).toEqual(screens);
});

it('tracks a modal dismissal as backwards navigation when requested', async () => {
  const { getFront, getTracked } = await setupTestNavigation();
  const componentId = getFront()?.id ?? '';
  const partition = { mappingKey: 'clb', displayName: 'club' };
  navigate({ componentId, screen: Screens.LANGUAGES_PAGE, type: 'modal' });
  await settle();
  dismissModal(getFront()?.id ?? '', { withBackwardsNavigation: true });
  await settle();
  navigateToPartitions(componentId, partition);
  await settle();
  expect(getFront()?.props).toMatchObject({ partitionMappingKey: 'clb' });
  expect(getTracked('navigation.general')).toMatchObject([
    { currentView: Screens.LANGUAGES_PAGE },
    { currentView: Screens.SCHEDULE, isBackwardsNavigation: true },
    { currentView: Screens.PARTITIONS, isBackwardsNavigation: false },
  ]);
});
