import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { NavigationConstants } from './types';

const isIos = Platform.OS === 'ios';

/** The heights that each system's own bars have. */
export const getBarHeights = (): Omit<NavigationConstants, 'backButtonId'> => ({
  bottomTabsHeight: isIos ? 49 : 56,
  statusBarHeight: initialWindowMetrics?.insets.top ?? 0,
  topBarHeight: isIos ? 44 : 56,
});
