import { View } from 'react-native';
import { HORIZONTAL_DRAG_STYLE, useHorizontalDrag } from '../pointer/useHorizontalDrag';
import type { SideDragProps } from './types';

export function SideDrag({ drag, onRelease, isEnabled, style, children }: SideDragProps) {
  const ref = useHorizontalDrag({ isEnabled, onUpdate: distance => drag.set(distance), onRelease });
  return (
    <View ref={ref} style={[HORIZONTAL_DRAG_STYLE, style]}>
      {children}
    </View>
  );
}
