import { AnalyticsManager } from '#/analytics/AnalyticsManager';
import { openLink } from '#/navigation/links/openLink';
import { navigate, toggleSideMenu } from '#/navigation/navigate';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { handleMenuItemPress, type PressedMenuItem } from './handleMenuItemPress';

jest.mock('#/navigation/navigate', () => ({ navigate: jest.fn(), toggleSideMenu: jest.fn() }));
jest.mock('#/navigation/links/openLink', () => ({ openLink: jest.fn(async () => true) }));
jest.mock('#/session/navigation', () => ({ navigateToInitialAuthScreen: jest.fn() }));
jest.mock('#/analytics/AnalyticsManager', () => ({ AnalyticsManager: { track: jest.fn() } }));

const defaults = { defaultToCurrentUserProfile: true };

beforeEach(() => jest.clearAllMocks());

it.each<[PressedMenuItem, string, object]>([
  [{ type: 'VIEW', view: 'Fight Library' }, 'browse', defaults],
  [{ type: 'VIEW', view: 'Downloads' }, 'downloads', defaults],
  [
    { type: 'VIEW', view: 'schedule?tab=2&q=a%20b' },
    'schedule',
    { ...defaults, tab: '2', q: 'a b' },
  ],
  [{ type: 'VIEW', view: 'news?' }, 'news', defaults],
  [{ type: 'SECTION', section: 'home' }, 'home', { section: 'home' }],
  [{ type: 'SECTION', section: 'fight-night' }, 'customSection', { section: 'fight-night' }],
  [{ type: 'SECTION', section: 'constructor' }, 'customSection', { section: 'constructor' }],
  [{ type: 'PLUGIN_LINK', pluginId: 'odds' }, 'plugin', { pluginId: 'odds' }],
  [
    { type: 'LINK_IN_CONTAINER', outboundLink: 'https://a.example' },
    'embeddedWebPage',
    { link: 'https://a.example' },
  ],
])('%j opens %s', (item, screen, passProps) => {
  handleMenuItemPress({ ...item, title: 'Title' }, 'stack');
  expect(navigate).toHaveBeenCalledWith(
    expect.objectContaining({ componentId: 'stack', screen, passProps }),
  );
});

it.each([
  [undefined, true, false],
  ['IN_APP_SHARED', false, false],
  ['EXTERNAL_BROWSER', true, true],
])('opens an outbound link with behavior %s', (outboundLinkBehavior, incognito, isExternal) => {
  const link = 'https://shop.example';
  const item = { type: 'OUTBOUND_LINK', outboundLink: link, outboundLinkBehavior };
  handleMenuItemPress(item, 'stack');
  expect(toggleSideMenu).toHaveBeenCalledWith(false);
  expect(openLink).toHaveBeenCalledWith('stack', { link, incognito }, isExternal);
  expect(AnalyticsManager.track).toHaveBeenCalledWith('account.outbound.link.clicked', { link });
});

it('navigates to sign-in and registration', () => {
  handleMenuItemPress({ type: 'VIEW', view: 'login' }, 'stack');
  handleMenuItemPress({ type: 'VIEW', view: 'signup' }, 'stack');
  expect(jest.mocked(navigateToInitialAuthScreen).mock.calls).toEqual([
    [{ componentId: 'stack', isRegister: false, skipAuthOptionsForRegister: false }],
    [{ componentId: 'stack', isRegister: true, skipAuthOptionsForRegister: true }],
  ]);
});

it('tracks every press, even on an item with no action', () => {
  handleMenuItemPress({ type: 'MENU_HEADER', title: 'Home', view: 'home' }, 'stack');
  expect(navigate).not.toHaveBeenCalled();
  expect(AnalyticsManager.track).toHaveBeenCalledWith('menu.click', {
    id: 'home',
    itemName: 'home',
    menuType: 'SIDEBAR',
    type: 'MENU_HEADER',
  });
});
