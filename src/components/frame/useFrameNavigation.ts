import { useEffect } from 'react';
import { LoggerService } from '#/base/logging/LoggerService';
import { ComponentIds } from '#/navigation/ComponentIds';
import { NavigationState } from '#/navigation/NavigationState';
import { NavigationWrapper } from '#/navigation/NavigationWrapper';
import { toggleSideMenu } from '#/navigation/navigate';
import { SIDE_MENU_BUTTON } from '#/navigation/navigationBar';
import { keyboard } from '#/platform/keyboard';
import { backButtonId, navigation } from '#/platform/navigation';
import { Style } from '#/theme/Style';

function openSideMenu(componentId: string): void {
  keyboard.dismiss();
  toggleSideMenu(true, componentId);
  navigation
    .updateProps(ComponentIds.VIDEO_OVERLAY, { hideMiniBar: true })
    .catch(error => LoggerService.logError({ message: 'ScreenWrapper', payload: error }));
}

function goBack(componentId: string): void {
  keyboard.dismiss();
  NavigationWrapper.withBackwardsNavigation().pop(componentId);
}

interface FrameNavigation {
  componentId?: string;
  isBottomTab: boolean;
  /** The status bar colour, if the screen has its own. */
  color?: string;
}

/** Configures a wrapped screen's bars and handles the top bar's menu and back buttons. */
export function useFrameNavigation({ componentId, isBottomTab, color }: FrameNavigation): void {
  useEffect(() => {
    if (!componentId) return undefined;
    NavigationWrapper.mergeOptions(componentId, {
      topBar: {
        drawBehind: true,
        background: { color: 'transparent' },
        backButton: { color: Style.WHITE_COLOR, popStackOnPress: false },
      },
    });
    const subscription = navigation.bindComponent(componentId, {
      componentDidAppear: () => {
        if (isBottomTab) NavigationState.menuComponentId = componentId;
      },
      navigationButtonPressed: ({ buttonId }) => {
        if (buttonId === SIDE_MENU_BUTTON) openSideMenu(componentId);
        else if (buttonId === backButtonId) goBack(componentId);
      },
    });
    return () => subscription.remove();
  }, [componentId, isBottomTab]);

  useEffect(() => {
    if (!componentId || !color) return;
    NavigationWrapper.mergeOptions(componentId, { statusBar: { backgroundColor: color } });
  }, [componentId, color]);
}
