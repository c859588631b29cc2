import { useState } from 'react';
import { getBarHeights } from '#/platform/navigation/metrics';
import { NavigationState } from './NavigationState';

const getTabBarHeight = (): number =>
  NavigationState.isBottomTabShown ? getBarHeights().bottomTabsHeight : 0;

/** The bottom offset that keeps the tab bar visible and pressable below a toast or snackbar. */
export function useTabBarHeight(): number {
  const [height] = useState(getTabBarHeight);
  return height;
}
