import { Observable } from '#/lib/Observable';
import { toDuration } from './geometry';
import { ViewMotion } from './ViewMotion';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['a slow drag', [5, 5, 5, 5], true],
  ['a jump', [5000], true],
  ['a fling', [20, 20, 20], false],
  ['a fling that has slowed down', [20, 20, 20, 3, 3, 3], true],
])('keeps titles in view only at reading speed, and always at rest: %s', (_name, steps, isRead) => {
  const viewTime = new Observable(0);
  const motion = new ViewMotion(viewTime);
  const stop = motion.start();
  for (const points of steps) {
    jest.advanceTimersByTime(16);
    viewTime.set(viewTime.get() + toDuration(points));
  }
  expect(motion.readingTime.get()).toBe(isRead ? viewTime.get() : undefined);
  expect(motion.restingTime.get()).toBeUndefined();

  jest.runAllTimers();
  expect(motion.readingTime.get()).toBe(viewTime.get());
  expect(motion.restingTime.get()).toBe(viewTime.get());
  stop();
});
