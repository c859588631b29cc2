import { useEffect } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { eventBus } from '#/base/eventBus';

/** Raised when somebody is about to write in a chat under the player. */
const KEYBOARD_SHOWN = 'KEYBOARD_SHOWN';

/** So far a finger travels before the sheet follows it. */
const START_DISTANCE = 20;
const CLEAR_DISTANCE = 30;
/** Points a second. */
const CLEAR_SPEED = 300;
/** The sheet gives way so much beyond its place. */
const OVERSHOOT = 50;
const timing = { duration: 200, easing: Easing.elastic(0.7) };

/** Moves the sheet of tabs with the finger, between its place under the title and the top. */
export function useSheetDrag() {
  /** How far the sheet begins below the top. */
  const offset = useSharedValue(0);
  /** Where it lies under the title. */
  const rest = useSharedValue(0);
  /** Where it came to lie last. */
  const place = useSharedValue(0);

  useEffect(() => {
    const subscription = eventBus.on(KEYBOARD_SHOWN, () => {
      place.set(0);
      offset.set(0);
    });
    return () => subscription.remove();
  }, [offset, place]);

  const createDrag = () =>
    Gesture.Pan()
      .activeOffsetY([-START_DISTANCE, START_DISTANCE])
      .onUpdate(({ translationY }) => {
        const wanted = place.get() + translationY;
        if (Math.abs(wanted) < rest.get() + OVERSHOOT) offset.set(Math.max(wanted, 0));
      })
      .onEnd(({ translationY, velocityY }) => {
        const isClear = Math.abs(translationY) > CLEAR_DISTANCE || velocityY > CLEAR_SPEED;
        const target = isClear && translationY > 0 ? rest.get() : 0;
        place.set(target);
        offset.set(withTiming(target, timing));
      });

  /** The title has another height: the sheet lies under it again. */
  const onTitleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    for (const value of [rest, place, offset]) value.set(height);
  };

  const spacerStyle = useAnimatedStyle(() => ({ height: offset.get() }));
  return { createDrag, onTitleLayout, spacerStyle };
}
