import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { Observable } from '#/lib/Observable';
import { toDuration, toWidth } from './geometry';

/** How long before the present the view starts. */
export const NOW_LEAD = toDuration(30);
/** Scroll offsets are rounded to pixels. */
const TOLERANCE = toDuration(2);
/** An animation over more points than this would outrun rendering. */
const MAX_ANIMATED_DISTANCE = 1500;

/**
 * The horizontal position of a timeline, kept as a time so that it survives a change of `from`. It
 * opens at the present and follows it until the user scrolls away.
 */
export function useTimelineScroll(from: number, now: number, range: number) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const clamp = (time: number) => Math.max(from, Math.min(time, from + toDuration(range)));
  const present = clamp(now - NOW_LEAD);
  const [viewTime] = useState(() => new Observable(present));
  const [initialOffset] = useState({ x: toWidth(present - from), y: 0 });

  const jumpTo = (time: number) => {
    viewTime.set(clamp(time));
    scrollView.current?.scrollTo({ x: toWidth(clamp(time) - from), animated: false });
  };
  const scrollToTime = (time: number) => {
    const target = clamp(time);
    const distance = target - viewTime.get();
    const limit = toDuration(MAX_ANIMATED_DISTANCE);
    // Jumps most of a long way and animates the rest, which still shows the direction.
    if (Math.abs(distance) > limit) jumpTo(target - Math.sign(distance) * toDuration(240));
    scrollView.current?.scrollTo({ x: toWidth(target - from), animated: true });
  };

  const previous = useRef({ from, present });
  const keepPosition = useEffectEvent(() => {
    const wasAtPresent = Math.abs(viewTime.get() - previous.current.present) <= TOLERANCE;
    if (wasAtPresent) jumpTo(present);
    else if (from !== previous.current.from) jumpTo(viewTime.get());
    previous.current = { from, present };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the clock moves either one.
  useLayoutEffect(() => keepPosition(), [from, present]);

  return {
    scrollView,
    viewTime,
    initialOffset,
    jumpTo,
    scrollToTime,
    scrollToNow: () => scrollToTime(present),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      viewTime.set(from + toDuration(nativeEvent.contentOffset.x)),
  };
}
