import { isE2E } from '#/base/environment';

/** A declarative animation, so it keeps spinning while the JS thread is busy. */
const turning = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: '1500ms',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

/** Style that spins an animated view indefinitely. Disabled in end-to-end tests. */
export function getSpinStyle(): object | undefined {
  return isE2E() ? undefined : turning;
}
