import { renderHook } from '@testing-library/react-native';
import { usePreviousValue } from './usePreviousValue';

it('returns the last accepted value', () => {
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
