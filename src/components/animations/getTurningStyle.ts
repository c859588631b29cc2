import { isE2E } from '#/base/environment';

/** Declared, not driven, so it turns on while the script is busy. */
const turning = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: '1500ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

/** Turns an animated view without end. Automated runs get a view that stands still. */
export function getTurningStyle(): object | undefined {
  return isE2E() ? undefined : turning;
}
