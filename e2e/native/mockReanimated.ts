import { useEffect, useRef, useState } from 'react';
import { checkWorklet, libraryValues } from './checkWorklet';
import type { Point } from './layout/hostTree';
import { LIVE } from './layout/styles';

interface Value<Type = unknown> {
  value: Type;
}
type Limits = string | { extrapolateLeft?: string; extrapolateRight?: string };

const mock = jest.requireActual('react-native-reanimated/mock');

const reactions = new Set<() => void>();
const scrollOffsets = new Set<{ ref: { current: unknown }; offset: Value }>();

/** Runs the reactions to values that have changed. */
export function runReactions(): void {
  for (const run of reactions) run();
}

/** Updates the values of `useScrollOffset`. */
export function updateScrollOffsets(isScrolled: (ref: unknown) => boolean, { x, y }: Point): void {
  for (const { ref, offset } of scrollOffsets) if (isScrolled(ref.current)) offset.value = x || y;
}

function asLibraryValue<Type extends object>(value: Type): Type {
  libraryValues.add(value);
  return value;
}

/** An animation is at its end at once. */
function createValue(initial: unknown) {
  let current = initial;
  const set = (next: unknown) => {
    current = typeof next === 'function' ? next(current) : next;
  };
  return asLibraryValue({
    get value() {
      return current;
    },
    set value(next) {
      current = next;
    },
    get: () => current,
    set,
    modify: set,
    addListener() {},
    removeListener() {},
  });
}

const useValue = (initial: unknown) => useState(() => createValue(initial))[0];

/** The range of `input` that holds `x`, by the index of its end. */
function findRange(x: number, input: number[]): number {
  const index = input.findIndex((end, at) => at > 0 && x <= end);
  return index > 0 ? index : input.length - 1;
}

function interpolate(x: number, input: number[], output: number[], limits?: Limits): number {
  const end = findRange(x, input);
  const [from, to, first, last] = [input[end - 1], input[end], output[end - 1], output[end]].map(
    Number,
  ) as [number, number, number, number];
  const isClamped = (side: 'extrapolateLeft' | 'extrapolateRight') =>
    limits === 'clamp' || Object(limits)[side] === 'clamp';
  let progress = to === from ? 0 : (x - from) / (to - from);
  if (isClamped('extrapolateLeft')) progress = Math.max(progress, 0);
  if (isClamped('extrapolateRight')) progress = Math.min(progress, 1);
  return first + progress * (last - first);
}

function interpolateColor(x: number, input: number[], output: unknown[]): unknown {
  const end = findRange(x, input);
  const middle = (Number(input[end - 1]) + Number(input[end])) / 2;
  return output[x > middle ? end : end - 1];
}

function useAnimatedReaction(
  prepare: () => unknown,
  react: (now: unknown, before: unknown) => void,
): void {
  checkWorklet(prepare);
  checkWorklet(react);
  const latest = useRef({ prepare, react });
  latest.current = { prepare, react };
  useEffect(() => {
    let before: unknown = null;
    const run = () => {
      const now = latest.current.prepare();
      if (Object.is(now, before)) return;
      latest.current.react(now, before);
      before = now;
    };
    run();
    reactions.add(run);
    return () => void reactions.delete(run);
  }, []);
}

function useScrollOffset(ref: { current: unknown }, given?: Value): Value {
  const own = useValue(0);
  const offset = given ?? own;
  useEffect(() => {
    const entry = { ref, offset };
    scrollOffsets.add(entry);
    return () => void scrollOffsets.delete(entry);
  }, [ref, offset]);
  return offset;
}

function useDerivedValue(worklet: () => unknown) {
  checkWorklet(worklet);
  const latest = useRef(worklet);
  latest.current = worklet;
  return useState(() =>
    asLibraryValue({
      get value() {
        return latest.current();
      },
      get: () => latest.current(),
    }),
  )[0];
}

/** The real ref is also a callback. */
function useAnimatedRef() {
  return useState(() => {
    const ref = Object.assign(
      (view: unknown) => {
        if (view) ref.current = view;
        return ref.current;
      },
      { current: null as unknown },
    );
    return ref;
  })[0];
}

function useAnimatedStyle(worklet: () => object): object {
  checkWorklet(worklet);
  return { ...worklet(), [LIVE]: [worklet] };
}

function useAnimatedScrollHandler(
  handlers: ((event: unknown) => void) | { onScroll?: (event: unknown) => void },
) {
  for (const handler of [handlers, ...Object.values(handlers)]) checkWorklet(handler);
  const onScroll = typeof handlers === 'function' ? handlers : handlers.onScroll;
  return (event: { nativeEvent?: unknown }) => onScroll?.(event.nativeEvent ?? event);
}

const checkArguments =
  (name: string) =>
  (...args: unknown[]) => {
    args.forEach(checkWorklet);
    return mock[name](...args);
  };

/**
 * Reanimated without a UI thread: it reports worklets that would throw there, and the layout reads
 * animated styles as they are at the end of each animation.
 */
export const reanimated = {
  ...mock,
  __esModule: true,
  clamp: (x: number, min: number, max: number) => Math.min(Math.max(x, min), max),
  interpolate,
  interpolateColor,
  makeMutable: createValue,
  useAnimatedProps: checkArguments('useAnimatedProps'),
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useDerivedValue,
  useReducedMotion: () => false,
  useScrollOffset,
  useSharedValue: useValue,
  withSequence: (...values: unknown[]) => values.at(-1),
  withSpring: checkArguments('withSpring'),
  withTiming: checkArguments('withTiming'),
};
for (const value of Object.values({ ...reanimated, ...require('react-native-worklets') })) {
  if (Object(value) === value) libraryValues.add(value as object);
}
