import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import type { SideDragProps } from './types';

/** A view that handles horizontal drags and leaves vertical ones to the list. */
export function SideDrag({ drag, onRelease, isEnabled = true, style, children }: SideDragProps) {
  const pan = Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onUpdate(({ translationX }) => {
      drag.set(translationX);
    })
    .onEnd(({ translationX, velocityX }, isWhole) => {
      scheduleOnRN(onRelease, translationX, isWhole ? velocityX : 0);
    });
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false} style={style}>
        {children}
      </View>
    </GestureDetector>
  );
}
