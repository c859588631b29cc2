import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, type ViewStyle } from 'react-native';
import * as reanimated from 'react-native-reanimated';
import { DependencyManager } from '#/realm/DependencyManager';
import { MemoryStorageProvider } from '#/realm/storage/MemoryStorageProvider';
import { SwipeableRow } from './SwipeableRow';
import { SwipeableRowContext } from './SwipeableRowContext';

jest.mock('#/platform/sideDrag', () => ({
  SideDrag: ({ children }: { children: ReactNode }) => children,
}));
// Unlike the library's own mock, this one keeps shared values across renders.
jest.mock('react-native-reanimated', () => {
  const { useRef } = require('react');
  return {
    ...require('react-native-reanimated/mock'),
    withSequence: jest.fn(() => 0),
    useSharedValue: (first: number) => {
      const { current } = useRef({ value: first });
      return {
        get: () => current.value,
        set: (value: number) => {
          current.value = value;
        },
      };
    },
  };
});

const HINT_KEY = 'guideKeyWatchlistSwipeableRow';
let rerender: () => void;

function List({ hasActions = true }: { hasActions?: boolean }) {
  const [, setTurn] = useState(0);
  rerender = () => act(() => setTurn(turn => turn + 1));
  return (
    <SwipeableRowContext.Provider>
      {[0, 1].map(index => (
        <SwipeableRow
          bounceOnMountGuideKey={HINT_KEY}
          index={index}
          key={index}
          rightElements={hasActions ? [<Text key="delete">{`Delete ${index}`}</Text>] : []}
        >
          <Text>{`Row ${index}`}</Text>
        </SwipeableRow>
      ))}
    </SwipeableRowContext.Provider>
  );
}

/** The horizontal offset of each row. */
function getOffsets(): (number | undefined)[] {
  rerender();
  return [0, 1].map(index => {
    let node: ReturnType<typeof screen.getByText> | null = screen.getByText(`Row ${index}`);
    while (node) {
      const { transform } = (StyleSheet.flatten(node.props.style) ?? {}) as ViewStyle;
      if (Array.isArray(transform)) return (transform[0] as { translateX: number }).translateX + 0;
      node = node.parent;
    }
    return undefined;
  });
}

const release = (index: number, distance: number, speed = 0) =>
  fireEvent(screen.getByText(`Row ${index}`), 'release', distance, speed);

test.each([
  ['a long drag', -60, 0, -75],
  ['a short one', -20, 0, 0],
  ['a short but quick one', -20, -900, -75],
  ['one the other way', 60, 0, 0],
])('settles at the expected offset after %s', (_case, distance, speed, expected) => {
  render(<List />);
  release(0, distance, speed);
  expect(getOffsets()).toEqual([expected, 0]);
});

test('keeps one row open at a time, and opens a row on keyboard focus', () => {
  render(<List />);
  release(0, -60);
  release(1, -60);
  expect(getOffsets()).toEqual([0, -75]);
  fireEvent(screen.getByText('Delete 0'), 'focus');
  expect(getOffsets()).toEqual([-75, 0]);
  fireEvent(screen.getByText('Delete 0'), 'blur');
  expect(getOffsets()).toEqual([0, 0]);
});

test('shows the swipe hint once per device, and never for rows without actions', async () => {
  const storageService = new MemoryStorageProvider();
  DependencyManager.instance = { storageService } as unknown as DependencyManager;
  const show = async (hasActions: boolean) => {
    const view = render(<List hasActions={hasActions} />);
    await act(async () => {});
    view.unmount();
    return jest.mocked(reanimated.withSequence).mock.calls.length;
  };
  expect(await show(false)).toBe(0);
  expect(await show(true)).toBe(1);
  expect(await show(true)).toBe(1);
});
