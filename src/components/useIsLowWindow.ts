import { useWindowDimensions } from 'react-native';
import { isTablet } from '#/base/deviceType';

/** Between a phone's width and the height of the smallest one. */
const MIN_HEIGHT = 500;

/** Whether a phone has little height, because it is held sideways or shows two apps. */
export function useIsLowWindow(): boolean {
  const { height } = useWindowDimensions();
  return !isTablet && height < MIN_HEIGHT;
}
