import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { unbuilt } from '#/app/unbuilt';

export interface SwipeableRowProps {
  /** The row's place in its list. */
  index: number;
  /** What a swipe uncovers at the end of the row. */
  rightElements: ReactElement[];
  /** Under this key the device remembers that it has shown how to swipe. */
  bounceOnMountGuideKey?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function SwipeableRow(_props: SwipeableRowProps): ReactElement {
  return unbuilt('SwipeableRow');
}
