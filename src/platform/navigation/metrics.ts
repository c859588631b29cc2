import { Platform } from 'react-native';
import { initialInsets } from '#/platform/safeArea';
import type { NavigationConstants } from './types';

const isIos = Platform.OS === 'ios';

/** Each platform's standard bar heights. */
export const getBarHeights = (): Omit<NavigationConstants, 'backButtonId'> => ({
  bottomTabsHeight: isIos ? 49 : 56,
  statusBarHeight: initialInsets.top,
  topBarHeight: isIos ? 44 : 56,
});
