import { createElement } from 'react';
import { View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { renderInPage } from '#/testing/renderInPage';
import { PullDown } from './PullDown';

const pull = { set: jest.fn() } as unknown as SharedValue<number> & { set: jest.Mock };
const onRelease = jest.fn();
const capture = jest.fn();
let page: HTMLElement;

beforeEach(() => {
  jest.clearAllMocks();
  HTMLElement.prototype.setPointerCapture = capture;
  page = renderInPage(() => (
    <PullDown gripHeight={40} isEnabled onRelease={onRelease} pull={pull} threshold={50}>
      <View testID="list">{createElement('div', { id: 'row' })}</View>
    </PullDown>
  ));
});

/** jsdom does no layout, so every element is at 0. */
function point(type: string, clientY: number, clientX = 0) {
  const fields = { pointerId: 1, isPrimary: true, button: 0, clientX, clientY };
  const event = Object.assign(new Event(type, { bubbles: true, cancelable: true }), fields);
  page.querySelector('#row')?.dispatchEvent(event);
}

function touchMove(clientY: number): boolean {
  const event = Object.assign(new Event('touchmove', { cancelable: true }), {
    touches: [{ clientX: 0, clientY }],
  });
  page.querySelector('[data-testid="list"]')?.parentElement?.dispatchEvent(event);
  return event.defaultPrevented;
}

test('moves the view once a drag passes the threshold, without triggering a press', () => {
  point('pointerdown', 100);
  point('pointermove', 150);
  expect(capture).not.toHaveBeenCalled();
  point('pointermove', 170);
  point('pointermove', 220);
  expect(capture).toHaveBeenCalledTimes(1);
  expect(pull.set.mock.calls).toEqual([[20], [70]]);
  point('pointerup', 220);
  expect(onRelease.mock.calls).toEqual([[120]]);
});

test('tracks a drag on the grip immediately, and releases when it is cancelled', () => {
  point('pointerdown', 10);
  point('pointermove', 20);
  expect(pull.set).toHaveBeenLastCalledWith(4);
  point('pointercancel', 20);
  expect(onRelease).toHaveBeenCalledWith(0);
});

test('leaves the gesture to a list until it is scrolled back to the top', () => {
  const list = page.querySelector<HTMLElement>('[data-testid="list"]');
  if (list) list.scrollTop = 10;
  point('pointerdown', 100);
  expect(touchMove(200)).toBe(false);
  point('pointermove', 200);
  point('pointerup', 200);
  if (list) list.scrollTop = 0;
  point('pointerdown', 100);
  expect(touchMove(90)).toBe(false);
  expect(touchMove(110)).toBe(true);
  point('pointermove', 170, 200);
  expect(capture).not.toHaveBeenCalled();
  expect(onRelease).not.toHaveBeenCalled();
});
