import { View } from 'react-native';
import { HORIZONTAL_DRAG_STYLE, useHorizontalDrag } from '#/platform/pointer/useHorizontalDrag';
import type { DrawerSwipeProps } from './DrawerSwipe';

/** Uses pointer events, which keeps the gesture library out of the initial download. */
export function DrawerSwipe({ onStart, onUpdate, onEnd, style, ...viewProps }: DrawerSwipeProps) {
  const ref = useHorizontalDrag({ onStart, onUpdate, onRelease: (_, speed) => onEnd(speed) });
  return <View {...viewProps} ref={ref} style={[HORIZONTAL_DRAG_STYLE, style]} />;
}
