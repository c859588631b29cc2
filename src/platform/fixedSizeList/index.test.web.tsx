import { act, createRef } from 'react';
import { Text } from 'react-native';
import { textDirection } from '#/platform/textDirection';
import { renderInPage } from '#/testing/renderInPage';
import { FixedSizeList } from './index.web';
import type { FixedSizeListRef } from './types';

jest.mock('@shopify/flash-list', () => ({ FlashList: () => null }));

it('measures offsets from the first item of a horizontal RTL list', () => {
  jest.useFakeTimers();
  textDirection.set(true, 'ar');
  const list = createRef<FixedSizeListRef>();
  const onScroll = jest.fn();
  const rootTag = renderInPage(() => (
    <FixedSizeList
      data={['One', 'Two']}
      horizontal
      itemWidth={100}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
      ref={list}
      renderItem={({ item }) => <Text>{item}</Text>}
      testID="list"
    />
  ));
  const scroller = rootTag.querySelector('[data-testid=list]') as HTMLElement;
  // jsdom doesn't scroll.
  Object.assign(scroller, {
    scroll: ({ left }: ScrollToOptions) => (scroller.scrollLeft = left ?? 0),
  });

  list.current?.scrollToOffset({ offset: 100, animated: false });
  expect(scroller.scrollLeft).toBe(-100);
  act(() => void scroller.dispatchEvent(new Event('scroll')));
  expect(onScroll).toHaveBeenCalledWith(100);
});
