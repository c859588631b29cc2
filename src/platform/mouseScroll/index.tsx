import { View } from 'react-native';
import type { MouseScrollProps } from './types';

/** Mouse dragging is web-only. */
export function MouseScroll({ style, children }: MouseScrollProps) {
  return <View style={style}>{children}</View>;
}
