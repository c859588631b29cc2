import { renderHook } from '@testing-library/react-native';
import { useDidUpdateEffect } from './useDidUpdateEffect';
import { usePreviousValue } from './usePreviousValue';

it('acts on changes alone, and cleans up before the next', () => {
  const cleanUp = jest.fn();
  const action = jest.fn(() => cleanUp);
  const { rerender } = renderHook<void, { value: number }>(
    ({ value }) => useDidUpdateEffect(action, [value]),
    {
      initialProps: { value: 1 },
    },
  );
  rerender({ value: 1 });
  expect(action).not.toHaveBeenCalled();
  rerender({ value: 2 });
  rerender({ value: 3 });
  expect([action.mock.calls.length, cleanUp.mock.calls.length]).toEqual([2, 1]);
});

it('remembers the last value that was accepted', () => {
  const { result, rerender } = renderHook<string, { page: string }>(
    ({ page }) => usePreviousValue(page, Boolean),
    {
      initialProps: { page: 'one' },
    },
  );
  const seen = [result.current];
  for (const page of ['two', '', '', 'three']) {
    rerender({ page });
    seen.push(result.current);
  }
  expect(seen).toEqual(['one', 'one', 'two', 'two', 'two']);
});
