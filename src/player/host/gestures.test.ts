import type { Corners } from '../config/vocabulary';
import { type DragGesture, getCornerAfterDrag } from './gestures';

const size = { width: 390, height: 844 };

/** A drag that starts at the bottom right, with its final velocity. */
const drag = (dx: number, dy: number, vx = 0, vy = 0): DragGesture => ({
  dx,
  dy,
  vx,
  vy,
  moveX: 300 + dx,
  moveY: 700 + dy,
});

it.each<[string, DragGesture, Corners, Corners | undefined]>([
  ['put down in another quarter', drag(-250, -500), 'BOTTOM_RIGHT', 'TOP_LEFT'],
  ['put back', drag(-20, -30), 'BOTTOM_RIGHT', 'BOTTOM_RIGHT'],
  ['flung up', drag(5, -60, 20, -900), 'BOTTOM_RIGHT', 'TOP_RIGHT'],
  ['flung up and aside', drag(-80, -90, -300, -900), 'BOTTOM_RIGHT', 'TOP_LEFT'],
  ['flung down', drag(0, 60, 0, 900), 'TOP_RIGHT', 'BOTTOM_RIGHT'],
  ['flung to the other side', drag(-60, 0, -900, 0), 'BOTTOM_RIGHT', 'BOTTOM_LEFT'],
  ['flung to the other side and up', drag(-90, -60, -900, -200), 'BOTTOM_RIGHT', 'TOP_LEFT'],
  ['flung off its own side', drag(60, 0, 900, 0), 'TOP_RIGHT', undefined],
  ['flung off the left', drag(-60, 0, -900, 0), 'BOTTOM_LEFT', undefined],
])('resolves the final corner of a mini player that is %s', (_case, gesture, corner, result) => {
  expect(getCornerAfterDrag(gesture, corner, size)).toBe(result);
});
