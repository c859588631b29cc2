import type { NavigationConstants } from './types';

/** A browser is treated as a phone without system bars. */
export const getBarHeights = (): Omit<NavigationConstants, 'backButtonId'> => ({
  bottomTabsHeight: 56,
  topBarHeight: 56,
});
