import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { LinearGradient } from '#/platform/gradient';
import { haptics } from '#/platform/haptics';
import { textDirection } from '#/platform/textDirection';
import { setupTestApp } from '#/testing/setupTestApp';
import { TabItem } from './TabItem';
import { TabLabel } from './TabLabel';
import { Tabs } from './Tabs';

const selection = jest.spyOn(haptics, 'selection').mockReturnValue();
beforeEach(() => selection.mockClear());

const content = (text: string) => <Text>{`content ${text}`}</Text>;

function render(props: Partial<ComponentProps<typeof Tabs>> = {}) {
  setupTestApp().render(
    <Tabs {...props}>
      <TabItem customLabel="One">{content('one')}</TabItem>
      {null}
      <TabItem customLabel="Two">{content('two')}</TabItem>
      <TabItem label="live">{content('three')}</TabItem>
    </Tabs>,
  );
}

const getLines = () => screen.UNSAFE_getAllByType(TabLabel).map(({ props }) => props.position);
const press = (name: string) =>
  fireEvent.press(screen.getByRole('tab', { name: new RegExp(name) }));

it('shows the content of the pressed tab and calls onTabChange once per change', () => {
  const onTabChange = jest.fn();
  render({ onTabChange });
  expect(screen.getByText('content one')).toBeTruthy();
  press('Two');
  press('Two');
  expect(screen.queryByText('content one')).toBeNull();
  expect(screen.getByText('content two')).toBeTruthy();
  expect(screen.getByRole('tab', { selected: true, name: 'Two' })).toBeTruthy();
  expect(onTabChange.mock.calls).toEqual([[1]]);
  expect(selection).toHaveBeenCalledTimes(1);
});

it('slides the underline in the direction of the tab change', () => {
  render({ defaultTabIndex: 1 });
  expect(getLines()).toEqual([-1, 0, -1]);
  press('Live');
  expect(getLines()).toEqual([1, 1, 0]);
  press('One');
  expect(getLines()).toEqual([0, -1, -1]);
});

it.each([
  ['left to right', false, 150],
  ['right to left', true, 50],
])('scrolls a tab that is cut off into view, %s', (_direction, isRTL, x) => {
  const direction = jest.spyOn(textDirection, 'isRTL', 'get').mockReturnValue(isRTL);
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockReturnValue(undefined);
  render();
  const list = screen.UNSAFE_getByType(ScrollView);
  fireEvent(list, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(list, 'contentSizeChange', 400, 40);
  fireEvent(screen.getByRole('tab', { name: /Two/ }), 'layout', {
    nativeEvent: { layout: { x: isRTL ? 100 : 200, width: 100 } },
  });
  press('Two');
  expect(scrollTo).toHaveBeenCalledWith({ x, animated: true });
  direction.mockRestore();
  scrollTo.mockRestore();
});

it('selects no tab when the default index is out of range', () => {
  render({ defaultTabIndex: 7 });
  expect(screen.queryByText(/content/)).toBeNull();
  act(() => void press('One'));
  expect(screen.getByText('content one')).toBeTruthy();
});

it.each([
  ['left', false, 0],
  ['right', true, 1],
])('fades its start towards the edge on the %s', (_edge, isRTL, edge) => {
  const direction = jest.spyOn(textDirection, 'isRTL', 'get').mockReturnValue(isRTL);
  render({ showSideGradients: true });
  const [first] = screen.UNSAFE_getAllByType(LinearGradient);
  // Native swaps left and right in RTL and browsers don't; both support `start`.
  expect(StyleSheet.flatten(first?.props.style)).toMatchObject({ start: 0 });
  expect(first?.props.end).toEqual({ x: edge, y: 0.5 });
  expect(first?.props.colors.at(-1)).toMatch(/, 1\)$/);
  direction.mockRestore();
});

it('can render pills or hide the tab bar', () => {
  render({ tabButtonStyle: 'pill' });
  fireEvent.press(screen.getByRole('button', { name: 'Live' }));
  expect(screen.getByText('content three')).toBeTruthy();
  render({ hideTabBar: true });
  expect(screen.queryByRole('tab')).toBeNull();
  expect(screen.getByText('content one')).toBeTruthy();
});
