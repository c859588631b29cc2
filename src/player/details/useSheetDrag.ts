import { useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useKeyboardListener } from '#/plugins/liveLike/useKeyboardListener';

/** Drag distance before the sheet starts to move. */
const START_DISTANCE = 20;
const SWIPE_DISTANCE = 30;
/** Points per second. */
const SWIPE_VELOCITY = 300;
/** How far the sheet can be dragged past its resting position. */
const OVERSHOOT = 50;
/** The handle and the tab bar, which stay in sight below a title that fills a low window. */
const PEEK = 76;
const timing = { duration: 200, easing: Easing.elastic(0.7) };

/** Drags the tab sheet between its resting position below the title and the top. */
export function useSheetDrag() {
  /** The sheet's current offset from the top. */
  const offset = useSharedValue(0);
  /** The resting offset below the title. */
  const rest = useSharedValue(0);
  /** The offset it last snapped to. */
  const place = useSharedValue(0);
  const panelHeight = useRef(Number.POSITIVE_INFINITY);

  useKeyboardListener(() => {
    place.set(0);
    offset.set(0);
  });

  const createDrag = () =>
    Gesture.Pan()
      .activeOffsetY([-START_DISTANCE, START_DISTANCE])
      .onUpdate(({ translationY }) => {
        const wanted = place.get() + translationY;
        if (Math.abs(wanted) < rest.get() + OVERSHOOT) offset.set(Math.max(wanted, 0));
      })
      .onEnd(({ translationY, velocityY }) => {
        const isClear = Math.abs(translationY) > SWIPE_DISTANCE || velocityY > SWIPE_VELOCITY;
        const target = isClear && translationY > 0 ? rest.get() : 0;
        place.set(target);
        offset.set(withTiming(target, timing));
      });

  const lower = () => {
    const target = Math.min(rest.get(), Math.max(panelHeight.current - PEEK, 0));
    place.set(target);
    offset.set(target);
  };
  /** Resets the sheet to below the title when the title's height changes. */
  const onTitleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    // Turning the phone changes a rounding error, which must not move the sheet.
    if (Math.abs(height - rest.get()) < 1) return;
    rest.set(height);
    lower();
  };
  const onPanelLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    panelHeight.current = nativeEvent.layout.height;
    // The keyboard makes the panel lower, too, but the sheet is at the top then.
    if (place.get() > 0) lower();
  };

  // Relative to the title, so that the sheet needs no measurement to start below it.
  const sheetStyle = useAnimatedStyle(() => ({ marginTop: offset.get() - rest.get() }));
  return { createDrag, onPanelLayout, onTitleLayout, sheetStyle };
}
