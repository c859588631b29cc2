import type { ReactNode } from 'react';
import type { Role, StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

export interface PagedScrollProps {
  pageWidth: number;
  pageCount: number;
  /** Padding before the first page and after the last, for pages narrower than the view. */
  inset?: number;
  /** Scroll distance from the first page, in both LTR and RTL. */
  offset: SharedValue<number>;
  /** Called when scrolling settles on a page; the index is in reading order. */
  onRest(page: number): void;
  accessible?: boolean;
  role?: Role;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** One child per page. */
  children?: ReactNode;
}
