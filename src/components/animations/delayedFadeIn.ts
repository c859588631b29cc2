/** Keeps a loader invisible at first: most waits end before the user notices. */
export const delayedFadeIn = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: '250ms',
  animationDuration: '200ms',
  animationFillMode: 'both',
} as object;
