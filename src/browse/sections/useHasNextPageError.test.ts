import { renderHook } from '@testing-library/react-native';
import { useHasNextPageError } from './useHasNextPageError';

test('is true from the failure of a next page until the retry or a refresh', () => {
  const initialProps = { error: true, isFetchingNext: false };
  const { result, rerender } = renderHook(useHasNextPageError, { initialProps });
  const change = (error: boolean, isFetchingNext = false) => {
    rerender({ error, isFetchingNext });
    return result.current;
  };
  expect(result.current).toBe(false);
  expect(change(true, true)).toBe(false);
  expect(change(true)).toBe(true);
  expect(change(true, true)).toBe(false);
  expect(change(true)).toBe(true);
  // A refresh, and then the failure of a row.
  expect(change(false)).toBe(false);
  expect(change(true)).toBe(false);
});
