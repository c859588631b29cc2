import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface PullDownProps {
  /** How far the finger has pulled, in points; negative above the start. It stays when the finger leaves. */
  pull: SharedValue<number>;
  /** How far the finger must go down before it is taken from what lies inside. */
  threshold: number;
  /** As high as this, the upper end follows at once. */
  gripHeight: number;
  /** False while a list inside is away from its top, which is then the list's to scroll. */
  isEnabled: boolean;
  /** The finger is gone; `distance` is its whole way down, 0 when something else took it. */
  onRelease(distance: number): void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
