import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MouseScrollProps {
  /** The width of a page, for what comes to rest on whole pages. */
  pageWidth?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
