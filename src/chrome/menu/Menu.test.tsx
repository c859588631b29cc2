import { act, fireEvent, screen } from '@testing-library/react-native';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { LabSelectors } from '#/base/state/lab/selectors';
import { MenuActions } from '#/flows/menu/actions';
import { MenuTargetPlatform, type NavigationMenuItem } from '#/flows/menu/types';
import { toggleSideMenu } from '#/navigation/navigate';
import { navigation } from '#/platform/navigation';
import type { ComponentListener } from '#/platform/navigation/types';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { navigateToInitialAuthScreen } from '#/session/navigation';
import { session } from '#/session/session';
import { setupTestApp } from '#/testing/setupTestApp';
import { generateLegacyMenuItemTestId } from './generateLegacyMenuItemTestId';
import { handleMenuItemPress } from './handleMenuItemPress';
import { Menu } from './Menu';

jest.mock('#/navigation/navigate', () => ({ navigate: jest.fn(), toggleSideMenu: jest.fn() }));
jest.mock('./handleMenuItemPress', () => ({
  ...jest.requireActual('./handleMenuItemPress'),
  handleMenuItemPress: jest.fn(),
}));
jest.mock('#/session/navigation', () => ({ navigateToInitialAuthScreen: jest.fn() }));
jest.mock('#/session/session', () => ({ session: { logout: jest.fn(async () => {}) } }));
jest.mock('#/flows/dispatchFetch', () => ({ dispatchFetchMenu: jest.fn(async () => undefined) }));

const items: NavigationMenuItem[] = [
  { title: 'Home', type: 'VIEW', data: { view: 'home' }, style: { featured: true } },
  { title: '', type: 'VIEW', data: { view: 'news' } },
  { title: 'My Downloads', type: 'VIEW', data: { view: 'downloads', type: 'SECTION' } },
];

async function open({ isGuest = true } = {}) {
  jest.spyOn(AuthenticationManager, 'getState').mockResolvedValue({ isGuest } as never);
  let listener: ComponentListener = {};
  jest.spyOn(navigation, 'bindComponent').mockImplementation((_id, given) => {
    listener = given;
    return { remove: () => {} };
  });
  const app = setupTestApp();
  const menus = [{ type: 'PRIMARY', layout: 'TOP_LEFT', items }];
  app.store.dispatch(MenuActions.fetchSuccess({ menus, deviceType: MenuTargetPlatform.MOBILE }));
  app.render(<Menu componentId="SideMenu" />);
  await act(async () => {});
  const appear = () =>
    act(() => listener.componentDidAppear?.({ componentId: 'SideMenu', componentName: 'menu' }));
  return { ...app, appear };
}

beforeEach(() => jest.clearAllMocks());

it('lists only items with a title, but counts all items in the position hint', async () => {
  await open();
  const links = screen.getAllByRole('link');
  expect(links.map(link => link.props.accessibilityHint)).toEqual(['1 of 3', '3 of 3']);
  fireEvent.press(screen.getByText('My Downloads'));
  expect(handleMenuItemPress).toHaveBeenCalledWith(
    { title: 'My Downloads', type: 'SECTION', view: 'downloads' },
    expect.stringContaining('BottomTabsStack_'),
  );
});

it('shows only downloads and disables sign-in and sign-out while offline', async () => {
  const { store } = await open();
  const offline = { type: 'none', isConnected: false, isInternetReachable: false, details: null };
  SupportedFeatures.updateConfig({ enableDownloadToGo: true });
  act(() => void store.dispatch(ConnectionStateActions.updateNetwork(offline as never)));
  expect(screen.getAllByRole('link')).toHaveLength(1);
  screen.getByText('Downloads');
  screen.getByText('Connection error');
  fireEvent.press(screen.getByTestId('LOGIN_BUTTON'));
  expect(toggleSideMenu).not.toHaveBeenCalled();
});

it('lets a guest sign in and a user sign out', async () => {
  jest.useFakeTimers();
  await open();
  fireEvent.press(screen.getByTestId('LOGIN_BUTTON'));
  expect(toggleSideMenu).toHaveBeenCalledWith(false);
  jest.advanceTimersByTime(500);
  expect(navigateToInitialAuthScreen).toHaveBeenCalledTimes(1);
  jest.useRealTimers();

  await open({ isGuest: false });
  fireEvent.press(screen.getByTestId('LOGOUT_BUTTON'));
  expect(session.logout).toHaveBeenCalledWith('logout.user-requested');
});

it('enables the labs item after eleven taps on the version without reopening the menu', async () => {
  const { store, appear } = await open();
  const tap = (times: number) => {
    for (let count = 0; count < times; count += 1) fireEvent.press(screen.getByText(/^13\.0\.0/));
  };
  const isOn = () => LabSelectors.getState(store.getState()).enableLabs;
  tap(10);
  appear();
  tap(10);
  expect(isOn()).toBe(false);
  tap(1);
  expect(isOn()).toBe(true);
  screen.getByText('Admin');
});

it.each([
  [{ type: 'VIEW', title: 'Fight Library' }, 'MENU_VIEW_FIGHT_LIBRARY'],
  [
    { type: 'X', title: 'Shop', id: 42, externalDataTable: { type: 'OUTBOUND_LINK' } },
    'MENU_OUTBOUND_LINK_42',
  ],
  [
    { type: 'X', title: 'Arena News', id: 42, externalDataTable: { type: 'SCREEN' } },
    'MENU_SCREEN_ARENA_NEWS',
  ],
])('%j has the test ID %s', (item, id) => {
  expect(generateLegacyMenuItemTestId({ data: {}, ...item })).toBe(id);
});
