import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface SideDragProps {
  /** Drag distance to the right, in points. Not reset on release. */
  drag: SharedValue<number>;
  /** Called on release; the speed is in points per second, 0 if the gesture was cancelled. */
  onRelease(distance: number, speed: number): void;
  isEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
