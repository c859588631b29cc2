import type { Transition } from '../core/Stack';
import type { Track } from './animateElement';
import { toTracks } from './toTracks';

interface TransitionTracks {
  entering: Track[];
  leaving: Track[];
}

const DURATION = 250;
/** Parallax offset of the screen below, in percent of its width. */
const PARALLAX_PERCENT = 30;
const DIMMED = 0.5;

const slide = (from: number, to: number): Track => ({
  property: 'transform',
  from: `translateX(${from}%)`,
  to: `translateX(${to}%)`,
  duration: DURATION,
});

const dim = (from: number, to: number): Track => ({
  property: 'opacity',
  from: String(from),
  to: String(to),
  duration: DURATION,
});

/**
 * Animation tracks for the entering and leaving screens; undefined if the transition is instant.
 */
export function getTransitionTracks(
  { kind, animation = {} }: Transition,
  isRTL: boolean,
): TransitionTracks | undefined {
  if (animation.enabled === false) return undefined;
  const own = toTracks(animation);
  const entering = [...toTracks(animation.enter ?? {}), ...(kind === 'pop' ? [] : own)];
  const leaving = [...toTracks(animation.exit ?? {}), ...(kind === 'pop' ? own : [])];
  if (entering.length || leaving.length) return { entering, leaving };
  const side = isRTL ? -100 : 100;
  const aside = isRTL ? PARALLAX_PERCENT : -PARALLAX_PERCENT;
  if (kind === 'push') {
    return { entering: [slide(side, 0)], leaving: [slide(0, aside), dim(1, DIMMED)] };
  }
  if (kind === 'pop') {
    return { entering: [slide(aside, 0), dim(DIMMED, 1)], leaving: [slide(0, side)] };
  }
  return undefined;
}
