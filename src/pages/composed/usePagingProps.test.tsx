import { renderHook } from '@testing-library/react-native';
import { type ContentView, ContentViewProvider } from './ContentViewContext';
import { usePagingProps } from './usePagingProps';

test.each<[string, ContentView, boolean]>([
  ['a loaded list', {}, true],
  ['a list that is being updated', { isUpdating: true }, false],
  ['a list whose refresh failed', { hasError: true }, true],
])('%s can request its next page: %j', (_case, view, canFetchMore) => {
  const { result } = renderHook(() => usePagingProps(true, jest.fn()), {
    wrapper: ({ children }) => <ContentViewProvider {...view}>{children}</ContentViewProvider>,
  });
  expect(result.current.canFetchMore).toBe(canFetchMore);
});
