import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import type { NavigationMenuItem } from '#/flows/menu/types';
import type { ComponentButton, TopBarButton } from '#/platform/navigation/types';
import { textDirection } from '#/platform/textDirection';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { navigate, toggleSideMenu } from './navigate';
import { navigationBar } from './navigationBar';
import { Screens } from './Screens';

jest.mock('./navigate', () => ({ navigate: jest.fn(), toggleSideMenu: jest.fn() }));
jest.mock('#/lists/sheets/showWatchlistSheet', () => ({ showWatchlistSheet: jest.fn() }));
jest.mock('#/analytics/AnalyticsManager', () => ({ AnalyticsManager: { track: jest.fn() } }));
jest.mock('#/session/isGuest', () => ({ isGuest: () => true }));

const item = (view: string, iconUrl?: string): NavigationMenuItem => ({
  title: `My ${view}`,
  type: 'VIEW',
  data: { view },
  style: { iconUrl },
});

const partOf = (button: TopBarButton | undefined) => (button as ComponentButton).component;
const propsOf = (button: TopBarButton | undefined) => partOf(button).passProps ?? {};

/** Each button's component name, with `*` marking the outermost one. */
const outline = (buttons: TopBarButton[]) =>
  buttons.map(button => `${partOf(button).name}${propsOf(button)['isFirst'] ? '*' : ''}`);

beforeEach(() => {
  jest.clearAllMocks();
  SupportedFeatures.updateConfig({ enableChromecast: false });
});

const { HOME, WATCHLIST_COLLECTION } = Screens;
const three = [item('CASTING'), item('SEARCH'), item('LIVE'), item('NEWS')];

it.each([
  ['live events', HOME, false, ['navbarLiveButton*']],
  ['live events and casting', HOME, true, ['navbarLiveButton*', 'navbarCastDeviceButton']],
  ['a new watchlist', WATCHLIST_COLLECTION, true, ['navbarIconButton*']],
])('shows %s on %s', (_what, screen, enableChromecast, expected) => {
  SupportedFeatures.updateConfig({ enableChromecast });
  expect(outline(navigationBar.getRightButtons('tab', screen))).toEqual(expected);
});

it.each([
  ['without casting', HOME, false, ['navbarIconButton*', 'navbarLiveButton', 'navbarCustomButton']],
  [
    'three at the most',
    HOME,
    true,
    ['navbarCastDeviceButton*', 'navbarIconButton', 'navbarLiveButton'],
  ],
  ['the watchlists keep theirs', WATCHLIST_COLLECTION, true, ['navbarIconButton*']],
])("builds the buttons from the realm's menu: %s", (_case, screen, enableChromecast, expected) => {
  SupportedFeatures.updateConfig({ enableChromecast });
  expect(outline(navigationBar.transformRightButtons('tab', screen, three))).toEqual(expected);
});

it('an item with a custom icon behaves as in the side menu', () => {
  const [live] = navigationBar.transformRightButtons('tab', HOME, [item('LIVE', '/live.png')]);
  expect(live).toMatchObject({ id: 'myLive', testID: 'BUTTON_LIVE' });
  expect(partOf(live).name).toBe('navbarCustomButton');
  expect(propsOf(live)['onPress']).toBeUndefined();
});

it('shows the menu button on the left, and nothing for an unknown view', () => {
  const [menu] = navigationBar.transformLeftButton('tab', item('MENU', '/menu.png'));
  (propsOf(menu)['onPress'] as () => void)();
  expect(toggleSideMenu).toHaveBeenCalledWith(true, 'tab');
  expect(AnalyticsManager.track).toHaveBeenCalledWith('menu.click', {
    id: 'sideMenuButton',
    itemName: 'sideMenuButton',
    menuType: 'TOP',
    type: 'MENU_HEADER',
  });
  expect(navigationBar.transformLeftButton('tab', item('NEWS'))).toEqual([]);

  const [profile] = navigationBar.transformLeftButton('tab', item('PROFILE'));
  (propsOf(profile)['onPress'] as () => void)();
  expect(navigate).toHaveBeenCalledWith(
    expect.objectContaining({ screen: 'menu', passProps: { isSideMenu: false } }),
  );
});

it('mirrors for RTL', () => {
  const [leftToRight] = navigationBar.getLeftButtons('tab');
  jest.spyOn(textDirection, 'isRTL', 'get').mockReturnValue(true);
  const [rightToLeft] = navigationBar.getLeftButtons('tab');
  expect(navigationBar.getSideMenuPosition()).toBe('right');
  expect(rightToLeft).toMatchObject({ id: 'sideMenuButton' });
  expect(rightToLeft).not.toEqual(leftToRight);
});
