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

test('more is asked for half-way down, once for all that the page holds', () => {
  const { onEndReached, scroll } = open();
  scroll(600, 2000);
  expect(onEndReached).not.toHaveBeenCalled();
  scroll(601, 2000);
  scroll(900, 2000);
  // The loader below the content is nothing new.
  scroll(900, 2080);
  expect(onEndReached).toHaveBeenCalledTimes(1);
  scroll(1500, 3000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('a next page that failed can be asked for again', () => {
  const { onEndReached, change, scroll } = open();
  scroll(900, 2000);
  change({ isFetchingNext: true });
  scroll(900, 2080);
  change({ isFetchingNext: false });
  scroll(900, 2000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('other content begins anew', () => {
  const { onEndReached, change, scroll } = open();
  scroll(900, 2000);
  change({ id: 2 });
  scroll(900, 2000);
  expect(onEndReached).toHaveBeenCalledTimes(2);
});

test('a page that fits its screen asks without being scrolled, but repeats no failure', () => {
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
