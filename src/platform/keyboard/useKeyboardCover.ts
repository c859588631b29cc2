import { type RefObject, useEffect } from 'react';
import { Keyboard, type KeyboardEvent, type ViewInstance } from 'react-native';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { HIDE, SHOW } from './keyboardEvents';

/** Android doesn't report the keyboard animation's duration. */
const DURATION = 200;

/** How many points of the view's bottom the keyboard covers; animates with the keyboard. */
export function useKeyboardCover(view: RefObject<ViewInstance | null>): SharedValue<number> {
  const cover = useSharedValue(0);
  useEffect(() => {
    const moveTo = (points: number, { duration }: KeyboardEvent) =>
      cover.set(withTiming(points, { duration: duration || DURATION }));
    const subscriptions = [
      Keyboard.addListener(SHOW, event => {
        view.current?.measureInWindow((_x, y, _width, height) => {
          moveTo(Math.max(y + height - event.endCoordinates.screenY, 0), event);
        });
      }),
      Keyboard.addListener(HIDE, event => moveTo(0, event)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [view, cover]);
  return cover;
}
