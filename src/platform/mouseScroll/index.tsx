import { View } from 'react-native';
import type { MouseScrollProps } from './types';

/** Only a browser has a mouse. */
export function MouseScroll({ style, children }: MouseScrollProps) {
  return <View style={style}>{children}</View>;
}
