import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface SideDragProps {
  /** How far the finger has gone to the right, in points. It stays when the finger leaves. */
  drag: SharedValue<number>;
  /** The finger is gone; the speed is in points a second, and 0 when something else took the finger. */
  onRelease(distance: number, speed: number): void;
  isEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
