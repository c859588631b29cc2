import { Platform } from 'react-native';
import { initialInsets } from '#/platform/safeArea';
import type { NavigationConstants } from './types';

const isIos = Platform.OS === 'ios';

/** The heights that each system's own bars have. */
export const getBarHeights = (): Omit<NavigationConstants, 'backButtonId'> => ({
  bottomTabsHeight: isIos ? 49 : 56,
  statusBarHeight: initialInsets.top,
  topBarHeight: isIos ? 44 : 56,
});
