import { act, createElement, useState } from 'react';
import { renderInPage } from '#/testing/renderInPage';
import { RefreshControl } from './index.web';

let render: (onRefresh: () => void) => void;
let list: Element | null;

beforeEach(() => {
  const rootTag = renderInPage(() => {
    const [onRefresh, setOnRefresh] = useState(() => () => {});
    render = next => act(() => setOnRefresh(() => next));
    return (
      <RefreshControl onRefresh={onRefresh} refreshing={false}>
        {createElement('ul')}
      </RefreshControl>
    );
  });
  list = rootTag.querySelector('ul');
});

function touch(type: string, clientY = 0) {
  const event = Object.assign(new Event(type), { touches: [{ clientY }] });
  act(() => void list?.parentElement?.dispatchEvent(event));
}

test.each([
  [180, 0, 1],
  [150, 0, 0],
  [180, 20, 0],
])('a pull to %i on a list scrolled by %i refreshes it %i times', (end, scrollTop, times) => {
  const refresh = jest.fn();
  if (list) list.scrollTop = scrollTop;
  touch('touchstart', 80);
  // Data that arrives mid-gesture re-renders the list with a new callback.
  render(refresh);
  touch('touchmove', end);
  touch('touchend');
  expect(refresh).toHaveBeenCalledTimes(times);
});
