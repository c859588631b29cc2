import { useRef } from 'react';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Style } from '#/theme/Style';
import { ACTION_SHEET_ANIMATION_DURATION } from './timing';

const SHADE = 0.6;
/** On an upward drag the handle moves slightly; the sheet doesn't. */
const BAR_RESISTANCE = 80;
/** The sheet closes when released below this fraction of its height. */
const CLOSE_THRESHOLD_RATIO = 1 / 3;

const timing = { duration: ACTION_SHEET_ANIMATION_DURATION, easing: Easing.out(Easing.cubic) };

/** Animates a sheet on the UI thread: opening, closing and dragging. */
export function useSheetMotion() {
  const height = useSharedValue(Style.DEVICE_HEIGHT);
  /** The sheet's offset below its open position. */
  const way = useSharedValue(Style.DEVICE_HEIGHT);
  const pull = useSharedValue(0);
  const isMeasured = useRef(false);

  const moveTo = (end: number, onEnd: () => void) =>
    way.set(
      withTiming(end, timing, isOver => {
        'worklet';
        if (isOver) scheduleOnRN(onEnd);
      }),
    );

  /** The first layout opens the sheet; later ones only update its height. */
  const open = (measured: number, onOpened: () => void) => {
    height.set(measured);
    if (isMeasured.current) return;
    isMeasured.current = true;
    way.set(measured);
    moveTo(0, onOpened);
  };

  const sheetStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: way.get() + Math.max(pull.get(), 0) }],
  }));
  const barStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.min(pull.get(), 0) / BAR_RESISTANCE }],
  }));
  const shadeStyle = useAnimatedStyle(() => {
    const hidden = (way.get() + Math.max(pull.get(), 0)) / (height.get() || 1);
    return { opacity: SHADE * Math.max(1 - hidden, 0) };
  });

  const close = (onClosed: () => void) => {
    // Prevents the first layout from opening a sheet that was already closed.
    isMeasured.current = true;
    moveTo(height.get(), onClosed);
  };

  return {
    pull,
    open,
    close,
    springBack: () => pull.set(withSpring(0)),
    isPulledOut: (distance: number) => distance > height.get() * CLOSE_THRESHOLD_RATIO,
    sheetStyle,
    barStyle,
    shadeStyle,
  };
}
