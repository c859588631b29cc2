import { renderHook } from '@testing-library/react-native';
import { useDidUpdateEffect } from './useDidUpdateEffect';

it('runs only on updates, and cleans up before the next run', () => {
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
