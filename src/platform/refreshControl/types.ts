import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  color?: string;
  /** Names the button that stands in for the pull where there is nothing to pull with. */
  accessibilityLabel?: string;
  /** Both come from the list that it is given to. */
  style?: StyleProp<ViewStyle>;
  children?: ReactElement;
}
