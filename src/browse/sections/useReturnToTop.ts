import { useEffect, useEffectEvent } from 'react';
import { NavigationState } from '#/navigation/NavigationState';
import { navigation } from '#/platform/navigation';
import type { TabSelectedEvent } from '#/platform/navigation/types';

interface TabPage {
  tabIndex?: number;
  /** The name of the page's screen. */
  componentName: string;
}

/** Scrolls to the top when the active tab is pressed again. */
export function useReturnToTop({ tabIndex, componentName }: TabPage, goToTop: () => void): void {
  const handleTabSelected = useEffectEvent(
    ({ selectedTabIndex, unselectedTabIndex }: TabSelectedEvent) => {
      const isAgain = selectedTabIndex === tabIndex && selectedTabIndex === unselectedTabIndex;
      if (isAgain && NavigationState.componentName === componentName) goToTop();
    },
  );
  useEffect(() => {
    const subscription = navigation.onTabSelected(event => handleTabSelected(event));
    return () => subscription.remove();
  }, []);
}
