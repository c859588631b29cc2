import type { GetRevealProps, WatchActivity } from './types';

/** Phones send touches only. */
export const watchActivity: WatchActivity = () => () => {};

export const getRevealProps: GetRevealProps = (label, onReveal) => ({
  accessible: true,
  accessibilityLabel: label,
  accessibilityRole: 'button',
  focusable: true,
  // Neither iPhones nor Android send a touch with these.
  onAccessibilityTap: onReveal,
  onClick: onReveal,
});
