import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  color?: string;
  /** The distance from the top of the list at which the indicator shows. */
  progressViewOffset?: number;
  /** Label of the button that replaces the gesture for mouse and keyboard. */
  accessibilityLabel?: string;
  /** Both are injected by the parent list. */
  style?: StyleProp<ViewStyle>;
  children?: ReactElement;
}
