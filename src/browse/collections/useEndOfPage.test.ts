import { renderHook } from '@testing-library/react-native';
import { useEndOfPage } from './useEndOfPage';

const VISIBLE = 800;

function open() {
  const onEndReached = jest.fn();
  const hook = renderHook(useEndOfPage, {
    initialProps: { id: 1, isFetchingNext: false, onEndReached },
  });
  const change = (changes: { id?: number; isFetchingNext?: boolean }) =>
    hook.rerender({ id: 1, isFetchingNext: false, onEndReached, ...changes });
  const scroll = (offset: number, content: number) =>
    hook.result.current.onScroll(offset, content, VISIBLE);
  const layOut = (content: number) => hook.result.current.onSize({ content, visible: VISIBLE });
  return { onEndReached, change, scroll, layOut };
}

test('requests the next page half-way down, once per content height', () => {
  const { onEndReached, scroll } = open();
  scroll(600, 2000);
  expect(onEndReached).not.toHaveBeenCalled();
  scroll(601, 2000);
  scroll(900, 2000);
  // The footer loader doesn't count as new content.
  scroll(900, 2080);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  scroll(1500, 3000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('requests the next page again after the page has shrunk', () => {
  const { onEndReached, scroll } = open();
  scroll(4000, 5000);
  scroll(1200, 2000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('can retry a next page that failed', () => {
  const { onEndReached, change, scroll } = open();
  scroll(900, 2000);
  change({ isFetchingNext: true });
  scroll(900, 2080);
  change({ isFetchingNext: false });
  scroll(900, 2000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('resets when the content id changes', () => {
  const { onEndReached, change, scroll } = open();
  scroll(900, 2000);
  change({ id: 2 });
  scroll(900, 2000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('requests more without scrolling when the content fits the screen, but does not retry a failure', () => {
  const { onEndReached, change, layOut } = open();
  layOut(300);
  change({ isFetchingNext: true });
  layOut(380);
  change({ isFetchingNext: false });
  layOut(300);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  layOut(700);
  expect(onEndReached).toHaveBeenCalledTimes(2);
  layOut(1500);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('renders more of the content while less than two screens are left below the window', () => {
  const renderMore = jest.fn();
  const { result } = renderHook(() => useEndOfPage({ isFetchingNext: false, renderMore }));
  result.current.onSize({ visible: VISIBLE, content: 2000 });
  expect(renderMore).toHaveBeenCalledTimes(1);
  result.current.onSize({ content: 2500 });
  result.current.onScroll(50, 2500, VISIBLE);
  expect(renderMore).toHaveBeenCalledTimes(1);
  result.current.onScroll(150, 2500, VISIBLE);
  expect(renderMore).toHaveBeenCalledTimes(2);
});

test('renders an item that is added to a page whose size nothing else changes', () => {
  const renderMore = jest.fn();
  const { result, rerender } = renderHook(useEndOfPage, {
    initialProps: { isFetchingNext: false },
  });
  result.current.onSize({ visible: VISIBLE, content: 600 });
  rerender({ isFetchingNext: false, renderMore });
  expect(renderMore).toHaveBeenCalledTimes(1);
});
