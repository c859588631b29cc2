import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface PullDownProps {
  /** Drag distance in points; negative above the start. Not reset on release. */
  pull: SharedValue<number>;
  /** Downward distance after which the gesture is taken from the children. */
  threshold: number;
  /** Height of the top area that drags immediately. */
  gripHeight: number;
  /** False while a nested list is scrolled down, so that the list gets the gesture. */
  isEnabled: boolean;
  /** Called on release; `distance` is the total downward drag, 0 if the gesture was cancelled. */
  onRelease(distance: number): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
