import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as environment from '#/base/environment';
import { AppActions } from '#/base/state/app/actions';
import { ConnectionStateActions } from '#/base/state/connection/actions';
import { dispatch } from '#/base/store';
import { NavigationState } from '#/navigation/NavigationState';
import { Screens } from '#/navigation/Screens';
import { backButtonId, host, navigation } from '#/platform/navigation';
import { setupTestApp } from '#/testing/setupTestApp';
import { settle, setupTestNavigation } from '#/testing/setupTestNavigation';
import { type ScreenFrameProps, ScreenWrapper } from './ScreenWrapper';
import { withScreenWrapper } from './withScreenWrapper';

const OFFLINE = 'No internet connection available';
const offline = { type: 'none', isConnected: false, isInternetReachable: false } as const;

function render(frame: ScreenFrameProps) {
  return setupTestApp().render(
    <ScreenWrapper {...frame}>
      <Text>Content</Text>
    </ScreenWrapper>,
  );
}

function Page({ title }: { title?: string }) {
  return <Text>{title}</Text>;
}
Page.options = { topBar: { visible: false } };

const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

test.each([
  [{ isBottomTab: true, showOfflineBar: false }, true],
  [{}, true],
  [{ showOfflineBar: false }, false],
])('a screen wrapped with %j shows the offline bar: %s', (frame, expected) => {
  render(frame);
  expect(isShown(OFFLINE)).toBe(false);
  act(() => void dispatch(ConnectionStateActions.updateNetwork(offline)));
  expect(isShown(OFFLINE)).toBe(expected);
});

test('hides the bars in picture-in-picture, and the environment banner in production builds', () => {
  render({});
  expect(isShown('development Environment - Avoid submission')).toBe(true);
  act(() => void dispatch(AppActions.update({ isPipActive: true })));
  expect(isShown(/Environment/)).toBe(false);
  jest.spyOn(environment, 'isProdEnv').mockReturnValue(true);
  render({});
  expect(isShown(/Environment/)).toBe(false);
});

test('handles presses on its own top bar buttons', async () => {
  const { getFront } = await setupTestNavigation([Screens.HOME]);
  const tab = host.tree.frontStack?.top;
  if (!tab) throw new Error('There is no tab');
  render({ componentId: tab.id, isBottomTab: true });
  await act(() => navigation.push(tab.id, { id: 'pushed', name: Screens.NEWS }));
  render({ componentId: 'pushed' });
  const pushed = host.tree.frontStack?.top;
  if (!pushed) throw new Error('There is no screen above the tab');

  host.pressButton(pushed, backButtonId);
  await act(settle);
  expect(getFront()?.id).toBe(tab.id);
  expect(NavigationState.menuComponentId).toBe(tab.id);

  host.pressButton(tab, 'sideMenuButton');
  await act(settle);
  expect(host.tree.root.get()?.drawer?.isOpen).toBe(true);
});

test('forwards props and options to the wrapped screen, with wrapper props taking precedence', () => {
  const Framed = withScreenWrapper(Page, { showOfflineBar: false });
  expect(Framed.options).toBe(Page.options);
  setupTestApp().render(<Framed showOfflineBar title="Tonight" />);
  act(() => void dispatch(ConnectionStateActions.updateNetwork(offline)));
  expect([isShown('Tonight'), isShown(OFFLINE)]).toEqual([true, false]);
});
