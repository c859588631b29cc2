import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useExpandedText } from './useExpandedText';

it.each([
  [92, false],
  [108, true],
])('with 90 points visible of %d, offers the action: %s', (scrollHeight, expected) => {
  const { result } = renderHook(() => useExpandedText({ text: 'Text', expandNumberOfLines: 5 }));
  const nativeEvent: object = { layout: { height: 90 }, target: { scrollHeight } };
  act(() =>
    result.current.handleLayout({ ...({ nativeEvent } as LayoutChangeEvent), lineHeight: 18 }),
  );
  expect(result.current.shouldTruncate).toBe(expected);
});
