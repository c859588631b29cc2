import { createElement } from 'react';
import { renderInPage } from '#/testing/renderInPage';
import { MouseScroll } from './index.web';

const WIDTH = 300;
let page: HTMLElement;
let scroller: HTMLElement;
const scroll = jest.fn();

function open(pageWidth?: number) {
  const style = { overflowX: 'auto' } as const;
  page = renderInPage(() => (
    <MouseScroll pageWidth={pageWidth}>
      {createElement('div', { id: 'scroller', style }, createElement('b'))}
    </MouseScroll>
  ));
  scroller = page.querySelector('#scroller') as HTMLElement;
  // jsdom does no layout.
  Object.defineProperties(scroller, {
    clientWidth: { value: WIDTH },
    scrollWidth: { value: 4 * WIDTH },
  });
  Object.assign(scroller, { scroll });
}

beforeEach(() => {
  jest.useFakeTimers();
  scroll.mockClear();
  Object.assign(globalThis, { matchMedia: () => ({ matches: false }) });
  HTMLElement.prototype.setPointerCapture = jest.fn();
});
afterEach(() => jest.useRealTimers());

function point(type: string, clientX: number, pointerType = 'mouse') {
  const fields = { pointerId: 1, button: 0, clientX, pointerType };
  page.querySelector('b')?.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), fields));
}

function drag(from: number, to: number) {
  point('pointerdown', from);
  point('pointermove', (from + to) / 2);
  point('pointermove', to);
  const snapping = scroller.style.scrollSnapType;
  point('pointerup', to);
  return snapping;
}

test('scrolls on a mouse drag and leaves touch to the browser', () => {
  open();
  drag(200, 50);
  expect(scroller.scrollLeft).toBe(150);
  expect(scroll).toHaveBeenCalledWith({ left: 150, behavior: 'smooth' });
  point('pointerdown', 200, 'touch');
  point('pointermove', 100, 'touch');
  expect(scroller.scrollLeft).toBe(150);
});

test.each([
  ['a long drag turns to the next page', 0, 200, 100, WIDTH],
  ['a short one turns back', 0, 130, 100, 0],
  ['a drag the other way turns to the page before', WIDTH, 100, 200, 0],
  ['one over more than a page turns as far', 0, 600, 200, 2 * WIDTH],
])('%s', (_case, start, from, to, rest) => {
  open(WIDTH);
  scroller.scrollLeft = start;
  expect(drag(from, to)).toBe('none');
  expect(scroll).toHaveBeenCalledWith({ left: rest, behavior: 'smooth' });
  expect(scroller.style.scrollSnapType).toBe('none');
  scroller.dispatchEvent(new Event('scrollend'));
  expect(scroller.style.scrollSnapType).toBe('');
});
