import { Platform } from 'react-native';
import type { NavigationConstants } from './types';

const isIos = Platform.OS === 'ios';

/** Each platform's standard bar heights. */
export const getBarHeights = (): Omit<NavigationConstants, 'backButtonId'> => ({
  bottomTabsHeight: isIos ? 49 : 56,
  topBarHeight: isIos ? 44 : 56,
});
