import { type ComponentProps, createElement, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { checkWorklet, libraryValues } from './checkWorklet';
import type { Point } from './layout/hostTree';
import { LIVE } from './layout/styles';
import { phone } from './phone';

interface Value<Type = unknown> {
  value: Type;
}

const mock = jest.requireActual('react-native-reanimated/mock');
const { clamp, interpolate } = jest.requireActual('react-native-reanimated/src/interpolation');
const { interpolateColor } = jest.requireActual('react-native-reanimated/src/interpolateColor');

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
    phone.changeCount += 1;
  };
  return asLibraryValue({
    get value() {
      return current;
    },
    set value(next) {
      set(next);
    },
    get: () => current,
    set,
    modify: set,
    addListener() {},
    removeListener() {},
  });
}

const useValue = (initial: unknown) => useState(() => createValue(initial))[0];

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
function createRef() {
  const ref = Object.assign(
    (view: unknown): unknown => {
      if (view) ref.current = view;
      return ref.current;
    },
    { current: null as unknown },
  );
  return ref;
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

/** Like the real one, it is never flattened. */
const AnimatedView = (props: ComponentProps<typeof View>) =>
  createElement(View, { ...props, collapsable: false });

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
  default: { ...mock.default, View: AnimatedView },
  clamp,
  interpolate,
  interpolateColor,
  makeMutable: createValue,
  useAnimatedProps: checkArguments('useAnimatedProps'),
  useAnimatedReaction,
  useAnimatedRef: () => useState(createRef)[0],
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
