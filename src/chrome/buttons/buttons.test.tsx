import { act, fireEvent, screen } from '@testing-library/react-native';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { navigate } from '#/navigation/navigate';
import type { ImageProps } from '#/platform/image/types';
import { UserProfileSelector } from '#/profiles/userProfile/selectors';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { isGuest } from '#/session/isGuest';
import { setupTestApp } from '#/testing/setupTestApp';
import { handleMenuItemPress } from '../menu/handleMenuItemPress';
import { LiveButton } from './LiveButton';
import { NavbarCustomButton } from './NavbarCustomButton';
import { NavbarIconButton } from './NavbarIconButton';

const mockImage = jest.fn((_props: ImageProps) => null);
jest.mock('#/platform/image', () => ({ Image: (props: ImageProps) => mockImage(props) }));
jest.mock('#/session/isGuest', () => ({ isGuest: jest.fn() }));
jest.mock('../menu/handleMenuItemPress', () => ({ handleMenuItemPress: jest.fn() }));
jest.mock('#/navigation/navigate', () => ({ navigate: jest.fn(), toggleSideMenu: jest.fn() }));

it.each([
  [0, undefined],
  [3, 'Live (3)'],
  [-1, 'Live'],
])('with %i live events the button shows %s', (total, name) => {
  const { store, render } = setupTestApp();
  store.getState().liveEvent.totalResults = total;
  render(<LiveButton isFirst parentComponentId="tab" />);
  if (!name) return expect(screen.queryByRole('button')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name }));
  expect(navigate).toHaveBeenLastCalledWith({ componentId: 'tab', screen: 'live', title: 'Live' });
});

it.each([
  ['the profile that is watching', true, false, '/avatar.png'],
  ['the image of the item to a guest', true, true, '/profile.png'],
  ['the image of the item where there are no profiles', false, false, '/profile.png'],
])('the profile button shows %s', (_what, enableUserProfiles, guest, uri) => {
  SupportedFeatures.updateConfig({ enableUserProfiles });
  jest.mocked(isGuest).mockReturnValue(guest);
  jest
    .spyOn(UserProfileSelector, 'getCurrentUserProfile')
    .mockReturnValue({ avatar: '/avatar.png' } as never);
  const data = { view: 'PROFILE' };
  const button = { title: 'Me', type: 'VIEW', data, style: { iconUrl: '/profile.png' } };
  setupTestApp().render(<NavbarCustomButton button={button} parentComponentId="tab" />);
  expect(mockImage.mock.lastCall?.[0].source).toEqual({ uri });
  fireEvent.press(screen.getByRole('button', { name: 'Me' }));
  expect(handleMenuItemPress).toHaveBeenLastCalledWith(
    { ...data, title: 'Me', type: 'VIEW' },
    'tab',
  );
});

it('a hideWhenOffline button hides and reappears with connectivity', () => {
  const { store, render } = setupTestApp();
  render(<NavbarIconButton accessibilityLabel="New" hideWhenOffline icon="Plus" isFirst />);
  const turn = (isConnected: boolean) =>
    act(() => {
      const network = { type: 'wifi', isConnected, isInternetReachable: isConnected };
      store.dispatch(ConnectionStateActions.updateNetwork(network as never));
    });
  turn(false);
  expect(screen.queryByRole('button')).toBeNull();
  turn(true);
  screen.getByRole('button', { name: 'New' });
});
