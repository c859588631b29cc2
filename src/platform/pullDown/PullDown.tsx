import { useRef } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector, type GestureType } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { PullContext } from './PullContext';
import type { PullDownProps } from './types';

const GRIP_THRESHOLD = 6;

/** A view that can be dragged down; the parent animates it from the shared value. */
export function PullDown({
  pull,
  threshold,
  gripHeight,
  isEnabled,
  onRelease,
  style,
  children,
}: PullDownProps) {
  const insideRef = useRef<GestureType>(undefined);

  const createPull = (offset: number) =>
    Gesture.Pan()
      .activeOffsetY(offset)
      .onUpdate(({ translationY }) => {
        pull.set(translationY);
      })
      .onEnd(({ translationY }, isWhole) => {
        scheduleOnRN(onRelease, isWhole ? translationY + offset : 0);
      });
  const grip = createPull(GRIP_THRESHOLD).hitSlop({ top: 0, height: gripHeight });
  const inside = createPull(threshold).enabled(isEnabled).withRef(insideRef);

  return (
    <PullContext value={insideRef}>
      <GestureDetector gesture={Gesture.Race(grip, inside)}>
        <View collapsable={false} style={style}>
          {children}
        </View>
      </GestureDetector>
    </PullContext>
  );
}
