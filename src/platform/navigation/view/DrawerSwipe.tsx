import { View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** The callbacks are worklets. */
export interface DrawerSwipeProps extends ViewProps {
  onStart: () => void;
  onUpdate: (translationX: number) => void;
  onEnd: (velocityX: number) => void;
}

/** A view in which a horizontal swipe moves the drawer. */
export function DrawerSwipe({ onStart, onUpdate, onEnd, ...viewProps }: DrawerSwipeProps) {
  const pan = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onStart(() => onStart())
    .onUpdate(({ translationX }) => onUpdate(translationX))
    .onEnd(({ velocityX }) => onEnd(velocityX));
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false} {...viewProps} />
    </GestureDetector>
  );
}
