import type { ReactNode } from 'react';
import 'react-native-gesture-handler/jestSetup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, Text } from 'react-native';
import { ScreenStackItem } from 'react-native-screens';
import { navigation } from './index';
import { NavigationRoot } from './NavigationRoot';
import type { ScreenOptions, ScreenProps } from './types';

jest.mock('expo-navigation-bar', () => ({ NavigationBar: { setHidden: jest.fn() } }));

const renderCounts: Record<string, number> = {};

function Page({ componentId, word }: ScreenProps) {
  const [presses, setPresses] = useState(0);
  renderCounts[String(componentId)] = (renderCounts[String(componentId)] ?? 0) + 1;
  return <Text onPress={() => setPresses(presses + 1)}>{`${componentId} ${word} ${presses}`}</Text>;
}

function Broken(): never {
  throw new Error('This screen can not be drawn');
}

for (const [name, component] of Object.entries({ page: Page, broken: Broken })) {
  navigation.registerScreen(
    name,
    () => component,
    () => component,
  );
}

const page = (id: string, options?: ScreenOptions) => ({ id, name: 'page', options });

const createTabs = () => ({
  sideMenu: {
    left: page('SideMenu'),
    center: {
      id: 'BottomTabs',
      children: ['home', 'news'].map(id => ({
        children: [page(id, { bottomTab: { text: id, testID: id } })],
      })),
    },
  },
});

/** The native stack reports when a transition ends; in tests nothing does. */
async function perform(command: () => Promise<void>) {
  const done = command();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await act(() => done);
}

const isAccessible = (text: RegExp) => screen.queryByText(text) !== null;

beforeEach(() => {
  jest.useFakeTimers();
  render(<NavigationRoot />);
});

it('keeps screens behind a tab, modal or overlay mounted but inaccessible', async () => {
  await perform(() => navigation.setRoot(createTabs()));
  fireEvent.press(screen.getByText(/^home undefined 0/));
  fireEvent.press(screen.getByTestId('news'));
  expect([isAccessible(/^home undefined/), isAccessible(/^news undefined/)]).toEqual([false, true]);

  fireEvent.press(screen.getByTestId('home'));
  await perform(() => navigation.showModal({ children: [page('modal')] }));
  await perform(() => navigation.showOverlay(page('sheet')));
  expect([/^home/, /^modal/, /^sheet/].map(isAccessible)).toEqual([false, false, true]);

  await perform(() => navigation.dismissOverlay('sheet'));
  await perform(() => navigation.dismissModal('modal'));
  expect(isAccessible(/^home undefined 1/)).toBe(true);
});

it.each([
  ['its label', 'accessibilityTap', () => screen.getByRole('button', { name: 'Close menu' })],
  ['the escape gesture', 'accessibilityEscape', () => screen.getByText(/^SideMenu/)],
])('lets a screen reader close the side menu by %s', async (_way, event, find) => {
  const left = { closeLabel: 'Close menu' };
  await perform(() => navigation.setRoot(createTabs()));
  await perform(() => navigation.mergeOptions('home', { sideMenu: { left } }));
  expect(screen.queryByRole('button', { name: 'Close menu' })).toBeNull();
  const open = { sideMenu: { left: { visible: true } } };
  await perform(() => navigation.mergeOptions('home', open));
  fireEvent(find(), event);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(isAccessible(/^home undefined/)).toBe(true);
});

it("lets Android's keyboards and switches press every tab", async () => {
  await perform(() => navigation.setRoot(createTabs()));
  // Without `tabIndex`, a pressable is focusable, which Android needs for a click.
  for (const id of ['home', 'news'])
    expect(screen.getByTestId(id).props).not.toHaveProperty('tabIndex');
});

it('removes a hidden tab bar from view, since Android does not clip it', async () => {
  await perform(() => navigation.setRoot(createTabs()));
  const getOpacities = () => {
    const opacities: unknown[] = [];
    const tab = screen.getByTestId('home', { includeHiddenElements: true });
    for (let view = tab.parent; view; view = view.parent) {
      opacities.push(StyleSheet.flatten(view.props['style'])?.opacity);
    }
    return opacities;
  };
  expect(getOpacities()).not.toContain(0);
  await perform(() => navigation.mergeOptions('home', { bottomTabs: { visible: false } }));
  expect(getOpacities()).toContain(0);
  await perform(() => navigation.mergeOptions('home', { bottomTabs: { visible: true } }));
  expect(getOpacities()).not.toContain(0);
});

it('hides the status bar through the native stack on iOS', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await perform(() => navigation.setRoot({ stack: { children: [page('a')] } }));
  const getBar = () => screen.UNSAFE_getByType(ScreenStackItem).props;
  expect(getBar()).toMatchObject({ statusBarHidden: false, statusBarStyle: 'light' });
  const statusBar = { visible: false };
  await perform(() => navigation.showOverlay(page('video', { statusBar })));
  expect(getBar()).toMatchObject({ statusBarHidden: true });
  await perform(() => navigation.dismissOverlay('video'));
  jest.restoreAllMocks();
});

it('turns the native stack around in a right-to-left language', async () => {
  const layout = { direction: 'rtl' } as const;
  await perform(() => navigation.setRoot({ stack: { children: [page('a', { layout })] } }));
  const { headerConfig } = screen.UNSAFE_getByType(ScreenStackItem).props;
  expect(headerConfig).toMatchObject({ direction: 'rtl' });
});

it('lets the shown screens appear again when Android restarts the activity alone', async () => {
  await perform(() => navigation.setRoot(createTabs()));
  screen.unmount();
  const componentDidAppear = jest.fn();
  for (const id of ['home', 'news']) navigation.bindComponent(id, { componentDidAppear });
  render(<NavigationRoot />);
  expect(componentDidAppear.mock.calls).toMatchObject([[{ componentId: 'home' }]]);
});

it('does not re-render screens unaffected by a command', async () => {
  await perform(() => navigation.setRoot({ stack: { children: [page('a')] } }));
  const before = renderCounts['a'];
  await perform(() => navigation.push('a', page('b')));
  await perform(() => navigation.mergeOptions('a', { topBar: { title: { text: 'New' } } }));
  await perform(() =>
    navigation.showOverlay(page('toast', { overlay: { interceptTouchOutside: false } })),
  );
  await perform(() => navigation.dismissOverlay('toast'));
  await perform(() => navigation.pop('a'));
  expect(renderCounts['a']).toBe(before);
  await perform(() => navigation.updateProps('a', { word: 'new' }));
  expect(isAccessible(/^a new/)).toBe(true);
});

it('renders an empty screen with a working back button when a screen throws', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const failed = jest.fn();
  navigation.onScreenFailure(failed);
  await perform(() => navigation.setRoot({ stack: { children: [page('a')] } }));
  await perform(() => navigation.push('a', { id: 'b', name: 'broken' }));
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ componentId: 'b' }));
  fireEvent.press(screen.getByRole('button'));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(isAccessible(/^a undefined/)).toBe(true);
});

it('renders a failed tab again on Retry and when it is next shown', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Flaky = jest.fn<ReactNode, []>(Broken);
  navigation.registerScreen(
    'flaky',
    () => Flaky,
    () => Flaky,
  );
  navigation.registerErrorView(({ onRetry }: { onRetry: () => void }) => (
    <Text onPress={onRetry}>Retry</Text>
  ));
  const { sideMenu } = createTabs();
  const [, news] = sideMenu.center.children;
  const children = [
    { children: [{ ...page('home', { bottomTab: { testID: 'home' } }), name: 'flaky' }] },
    ...(news ? [news] : []),
  ];
  await perform(() =>
    navigation.setRoot({ sideMenu: { ...sideMenu, center: { ...sideMenu.center, children } } }),
  );

  Flaky.mockClear();
  fireEvent.press(screen.getByText('Retry'));
  expect(Flaky).toHaveBeenCalled();

  Flaky.mockImplementation(() => <Text>recovered</Text>);
  for (const tab of ['news', 'home']) {
    fireEvent.press(screen.getByTestId(tab));
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  expect(isAccessible(/recovered/)).toBe(true);
});

it("renders a screen's buttons and emits their presses", async () => {
  const pressed = jest.fn();
  await perform(() => navigation.setRoot({ stack: { children: [page('a')] } }));
  navigation.bindComponent('b', { navigationButtonPressed: ({ buttonId }) => pressed(buttonId) });
  const topBar = {
    title: { text: 'hidden by', component: { name: 'page', passProps: { word: 'logo' } } },
    leftButtons: [{ id: 'close', accessibilityLabel: 'Close' }],
    rightButtons: [{ id: 'live', component: { name: 'page', passProps: { word: 'live' } } }],
  };
  await perform(() => navigation.push('a', page('b', { topBar })));
  fireEvent.press(screen.getByLabelText('Close'));
  expect(pressed.mock.calls).toEqual([['close']]);
  expect([/logo/, /live/, /hidden by/].map(isAccessible)).toEqual([true, true, false]);
  await perform(() =>
    navigation.mergeOptions('b', { topBar: { leftButtons: [], rightButtons: [] } }),
  );
  expect([isAccessible(/live/), screen.queryByLabelText('Close')]).toEqual([false, null]);
});

it('returns a screen reader to the button that opened an overlay', async () => {
  const topBar = { leftButtons: [{ id: 'menu', accessibilityLabel: 'Options' }] };
  await perform(() => navigation.setRoot({ stack: { children: [page('a', { topBar })] } }));
  const currentTarget = {};
  fireEvent.press(screen.getByLabelText('Options'), { currentTarget });
  await perform(() => navigation.showOverlay(page('sheet')));
  expect(AccessibilityInfo.sendAccessibilityEvent).not.toHaveBeenCalled();
  await perform(() => navigation.dismissOverlay('sheet'));
  const [[target, event] = []] = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mock.calls;
  expect([target === currentTarget, event]).toEqual([true, 'focus']);
});
