import { useState } from 'react';
import { getBarHeights } from '#/platform/navigation/metrics';
import { NavigationState } from './NavigationState';

const getTabBarHeight = (): number =>
  NavigationState.isBottomTabShown ? getBarHeights().bottomTabsHeight : 0;

/** The room that a message leaves free, so that the tabs below it can still be seen and pressed. */
export function useTabBarHeight(): number {
  const [height] = useState(getTabBarHeight);
  return height;
}
