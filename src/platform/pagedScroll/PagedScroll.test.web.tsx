import { act } from 'react';
import { Text } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { renderInPage } from '#/testing/renderInPage';
import { PagedScroll } from './index.web';

const offset = { set: jest.fn() } as unknown as SharedValue<number> & { set: jest.Mock };
const onRest = jest.fn();

test('reports the page that scrolling settles on, in both LTR and RTL', () => {
  jest.useFakeTimers();
  const page = renderInPage(() => (
    <PagedScroll
      offset={offset}
      onRest={onRest}
      pageCount={3}
      pageWidth={300}
      role="list"
      testID="s"
    >
      <Text>One</Text>
      <Text>Two</Text>
      <Text>Three</Text>
    </PagedScroll>
  ));
  expect(page.querySelectorAll('[role="list"] [role="listitem"]')).toHaveLength(3);

  const scroller = page.querySelector('[data-testid="s"]') as HTMLElement;
  // A mouse drag clears the inline snap style when it ends, so it must not be set inline.
  expect(scroller.getAttribute('style') ?? '').not.toContain('snap');
  const scroll = (left: number, pause: number) => {
    scroller.scrollLeft = left;
    act(() => {
      scroller.dispatchEvent(new Event('scroll', { bubbles: true }));
      jest.advanceTimersByTime(pause);
    });
  };
  scroll(100, 50);
  expect(offset.set).toHaveBeenLastCalledWith(100);
  scroll(150, 1000);
  expect(onRest).not.toHaveBeenCalled();
  scroll(300, 1000);
  expect(onRest).toHaveBeenLastCalledWith(1);
  scroll(-600, 1000);
  expect(offset.set).toHaveBeenLastCalledWith(600);
  expect(onRest).toHaveBeenLastCalledWith(2);
  jest.useRealTimers();
});
