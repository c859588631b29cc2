import { renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { eventBus } from '#/base/eventBus';
import { KEYBOARD_SHOWN } from '#/plugins/liveLike/useKeyboardListener';
import { useSheetDrag } from './useSheetDrag';

jest.mock('react-native-reanimated', () => ({
  ...jest.requireActual('react-native-reanimated'),
  // The mock would compute the style once.
  useAnimatedStyle: (worklet: () => object) => worklet,
}));

const withHeight = (height: number) =>
  ({ nativeEvent: { layout: { height } } }) as LayoutChangeEvent;

function setup() {
  const { current: sheet } = renderHook(useSheetDrag).result;
  sheet.onPanelLayout(withHeight(500));
  sheet.onTitleLayout(withHeight(150));
  const getStyle = sheet.sheetStyle as unknown as () => { marginTop: number };
  return { sheet, getMargin: () => getStyle().marginTop };
}

it('stays at the top when the phone is turned, which only changes a rounding error', () => {
  const { sheet, getMargin } = setup();
  eventBus.emit(KEYBOARD_SHOWN);
  expect(getMargin()).toBe(-150);
  sheet.onTitleLayout(withHeight(150.00002));
  expect(getMargin()).toBe(-150);
});

it('keeps the tabs in sight while the window is low', () => {
  const { sheet, getMargin } = setup();
  expect(getMargin()).toBe(0);
  sheet.onPanelLayout(withHeight(170));
  expect(getMargin()).toBeLessThan(-50);
  sheet.onPanelLayout(withHeight(500));
  expect(getMargin()).toBe(0);
});
