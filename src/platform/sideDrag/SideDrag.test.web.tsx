import { createElement } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { renderInPage } from '#/testing/renderInPage';
import { SideDrag } from './index.web';

let value = 0;
const drag = {
  get: () => value,
  set: (next: number) => {
    value = next;
  },
} as SharedValue<number>;
const onRelease = jest.fn();
const capture = jest.fn();
let page: HTMLElement;

beforeEach(() => {
  jest.clearAllMocks();
  value = 0;
  HTMLElement.prototype.setPointerCapture = capture;
  page = renderInPage(() => (
    <SideDrag drag={drag} onRelease={onRelease}>
      {createElement('b')}
    </SideDrag>
  ));
});

function point(type: string, clientX: number, clientY = 0) {
  const fields = { pointerId: 1, isPrimary: true, button: 0, clientX, clientY };
  page.querySelector('b')?.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), fields));
}

test('tracks a horizontal drag without triggering a press', () => {
  point('pointerdown', 100);
  point('pointermove', 95);
  expect(capture).not.toHaveBeenCalled();
  point('pointermove', 60);
  expect(value).toBe(-40);
  expect(capture).toHaveBeenCalledTimes(1);
  point('pointerup', 50);
  expect(onRelease).toHaveBeenCalledWith(-50, expect.any(Number));
});

test('ignores a vertical drag, and ends a cancelled one with zero velocity', () => {
  point('pointerdown', 100);
  point('pointermove', 85, 40);
  point('pointerup', 85, 40);
  expect(onRelease).not.toHaveBeenCalled();
  point('pointerdown', 100);
  point('pointermove', 60);
  point('pointercancel', 0);
  expect(onRelease).toHaveBeenCalledWith(-40, 0);
});
