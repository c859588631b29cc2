import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MouseScrollProps {
  /** The page width, for lists that snap to pages. */
  pageWidth?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
