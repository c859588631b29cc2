import { dispatch } from '#/base/store';
import { MenuActions } from '#/flows/menu/actions';
import type { NavigationMenuItem } from '#/flows/menu/types';
import { NavigationState } from '#/navigation/NavigationState';
import type { RootLayout } from '#/platform/navigation/types';
import { textDirection } from '#/platform/textDirection';
import { setupTestSession } from '#/testing/setupTestSession';
import { buildMainRoot } from './mainRoot';

type Item = Partial<NavigationMenuItem>;

function openWithTabs(...items: Item[]): void {
  setupTestSession();
  const menu = { type: 'PRIMARY', layout: 'BOTTOM', items: items as NavigationMenuItem[] };
  dispatch(MenuActions.fetchSuccess({ menus: [menu] as never, deviceType: 'MOBILE' }));
}

function readTabs(root: RootLayout) {
  if (!root || !('sideMenu' in root)) throw new Error('This is no main root');
  const { center } = root.sideMenu;
  return {
    menuSide: root.sideMenu.right ? 'right' : 'left',
    selected: center.options?.bottomTabs?.currentTabIndex,
    screens: center.children.flatMap(({ children }) => children),
  };
}

const section = (name: string, others: Item = {}): Item => ({
  title: name,
  type: 'SECTION',
  data: { section: name },
  ...others,
});

beforeEach(() => {
  jest.restoreAllMocks();
  jest.spyOn(NavigationState, 'activeBottomTabIndex', 'get').mockReturnValue(0);
});

test.each<[Item, string, object]>([
  [section('SCHEDULE'), 'schedule', { section: 'SCHEDULE', tabIndex: 0 }],
  [section('Title fights'), 'customSection', { section: 'Title fights', isBottomTab: true }],
  [{ type: 'VIEW', data: { view: 'live_stat_events' } }, 'liveStatEvents', {}],
  [{ type: 'VIEW', data: { view: 'season?seasonId=7' } }, 'season', { seasonId: '7' }],
  [{ type: 'OUTBOUND_LINK', data: { url: 'https://a.example' } }, 'bottomTabWebView', {}],
  [{ type: 'PLUGIN_LINK', data: {} }, 'plugin', {}],
])('maps the menu item %j to the tab %s', (item, name, passProps) => {
  openWithTabs({ type: 'VIEW', data: { view: 'nowhere' } }, item);
  const { screens } = readTabs(buildMainRoot());
  expect(screens).toMatchObject([{ name, passProps }]);
});

test('a new root registers only its own tabs and selects the default tab of the menu', () => {
  openWithTabs(section('Home'), section('NEWS'), section('SCHEDULE', { default: true }));
  buildMainRoot();
  const { screens, selected } = readTabs(buildMainRoot());
  const known = [0, 1, 2, 3].map(index => NavigationState.getBottomTabComponentId(index));
  expect(known).toEqual([...screens.map(({ id }) => id), undefined]);
  expect(selected).toBe(2);
});

test('does not select a tab that the new menu no longer has', () => {
  jest.spyOn(NavigationState, 'activeBottomTabIndex', 'get').mockReturnValue(4);
  openWithTabs(section('Home'), section('NEWS'));
  expect(readTabs(buildMainRoot()).selected).toBe(1);
});

test.each([
  ['an empty menu', []],
  ['a menu without a usable tab', [{ type: 'VIEW', data: { view: 'nowhere' } }]],
])('uses the built-in tabs for %s and places the side menu by text direction', (_menu, items) => {
  openWithTabs(...items);
  jest.spyOn(textDirection, 'isRTL', 'get').mockReturnValue(true);
  const { menuSide, screens } = readTabs(buildMainRoot());
  const names = ['schedule', 'liveStatEvents', 'home', 'news', 'athletes'];
  expect([menuSide, screens.map(({ name }) => name)]).toEqual(['right', names]);
});
