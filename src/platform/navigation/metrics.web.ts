import type { NavigationConstants } from './types';

/** A page counts as a phone without bars of its own. */
export const getBarHeights = (): Omit<NavigationConstants, 'backButtonId'> => ({
  bottomTabsHeight: 56,
  statusBarHeight: 0,
  topBarHeight: 56,
});
