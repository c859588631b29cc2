import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { NavigationState } from '#/navigation/NavigationState';
import { navigation } from '#/platform/navigation';
import type { TabSelectedEvent } from '#/platform/navigation/types';
import { useSafeAreaInsets } from '#/platform/safeArea';

interface TabPage {
  tabIndex?: number;
  /** The name of the page's screen. */
  componentName: string;
  list: RefObject<{ scrollToOffset(target: { offset: number; animated: boolean }): void } | null>;
  /** The list reaches under the status bar. Defaults to true. */
  isBehindTopBar?: boolean;
}

/**
 * Scrolls to the top when the active tab is pressed again. Returns props for the list: on iOS it
 * rests at a negative offset, clear of the status bar, to which it otherwise doesn't scroll.
 */
export function useReturnToTop({ tabIndex, componentName, list, isBehindTopBar = true }: TabPage) {
  const { top } = useSafeAreaInsets();
  const [isReturning, setReturning] = useState(false);
  const handleTabSelected = useEffectEvent(
    ({ selectedTabIndex, unselectedTabIndex }: TabSelectedEvent) => {
      const isAgain = selectedTabIndex === tabIndex && selectedTabIndex === unselectedTabIndex;
      if (isAgain && NavigationState.componentName === componentName) setReturning(true);
    },
  );
  useEffect(() => {
    const subscription = navigation.onTabSelected(event => handleTabSelected(event));
    return () => subscription.remove();
  }, []);

  const scrollToTop = useEffectEvent(() => {
    list.current?.scrollToOffset({ offset: isBehindTopBar ? 0 - top : 0, animated: true });
    setReturning(false);
  });
  useEffect(() => {
    if (isReturning) scrollToTop();
  }, [isReturning]);
  return { scrollToOverflowEnabled: isReturning };
}
