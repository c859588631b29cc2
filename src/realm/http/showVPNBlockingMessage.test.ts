import { lateImports } from '#/base/lateImports';
import { dialog } from '#/platform/dialog';
import { AuthenticationManager } from '#/session/AuthenticationManager';
import { session } from '#/session/session';
import { DependencyManager } from '../DependencyManager';
import { showVPNBlockingMessage } from './showVPNBlockingMessage';

jest.mock('#/labels/getLabel', () => ({ getLabel: (key: string) => key }));

jest.mock('#/platform/dialog', () => ({ dialog: { alert: jest.fn() } }));

const alert = jest.mocked(dialog.alert);
const logout = jest.spyOn(session, 'logout').mockResolvedValue();

function setUp({ componentName = 'home', isTab = true, isGuest = false, vpnAllowed = false }) {
  DependencyManager.instance = {
    realmService: { dataRaw: { vpnAllowed } },
  } as unknown as DependencyManager;
  Object.assign(lateImports, {
    NavigationState: { componentId: 'c', componentName, isBottomTabComponentId: () => isTab },
  });
  jest
    .spyOn(AuthenticationManager, 'getState')
    .mockResolvedValue({ isGuest, isLoggedIn: true } as never);
}

beforeEach(() => alert.mockClear());

test.each([
  ['on a pushed screen', { isTab: false }],
  ['for a guest', { isGuest: true }],
  ['where the realm allows a VPN', { vpnAllowed: true }],
])('shows no alert %s', async (_name, situation) => {
  setUp(situation);
  await showVPNBlockingMessage();
  expect(alert).not.toHaveBeenCalled();
});

test('shows one alert at a time, and its button signs the user out', async () => {
  setUp({ componentName: 'login', isTab: false });
  await Promise.all([showVPNBlockingMessage(), showVPNBlockingMessage()]);
  expect(alert).toHaveBeenCalledTimes(1);
  await alert.mock.calls[0]?.[0].buttons?.[0]?.onPress?.();
  expect(logout).toHaveBeenCalledWith('logout.token.invalidated');
  await showVPNBlockingMessage();
  expect(alert).toHaveBeenCalledTimes(2);
});
