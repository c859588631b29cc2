import { useWindowDimensions } from 'react-native';
import { isTablet } from '#/base/deviceType';

/** Whether a phone is held sideways, which leaves a sheet little height. */
export function useIsPhoneLandscape(): boolean {
  const { width, height } = useWindowDimensions();
  return !isTablet && width > height;
}
