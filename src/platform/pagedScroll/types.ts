import type { ReactNode } from 'react';
import type { Role, StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface PagedScrollProps {
  pageWidth: number;
  pageCount: number;
  /** Beside the first and the last page, where pages are narrower than the view. */
  inset?: number;
  /** How far it has gone from its first page, in every direction of reading. */
  offset: SharedValue<number>;
  /** It has come to rest on a page, counted in the order of reading. */
  onRest(page: number): void;
  accessible?: boolean;
  role?: Role;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** One for each page. */
  children?: ReactNode;
}
