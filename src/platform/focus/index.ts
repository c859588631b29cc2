import { useEffect, useRef } from 'react';
import {
  AccessibilityInfo,
  type PressableProps,
  type ViewInstance,
  type ViewProps,
} from 'react-native';

type OnPress = PressableProps['onPress'];

let pressed: ViewInstance | null = null;

/** Screen reader and keyboard focus. */
export const focus = {
  moveTo(view: ViewInstance | null): void {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
  /** Wraps `onPress`: phones don't say which button a screen reader was on, only which was pressed. */
  track: (onPress: OnPress): OnPress =>
    onPress &&
    (event => {
      // Tests, and some callers, press without an event.
      const button = event?.currentTarget;
      pressed = typeof button === 'object' ? (button as ViewInstance) : null;
      onPress(event);
    }),
};

/** Returns a screen reader to the button that opened a sheet or a modal once that has closed. */
export function useFocusReturn(isActive: boolean, isEnabled: boolean): void {
  const opener = useRef<ViewInstance>(null);
  useEffect(() => {
    if (isActive) focus.moveTo(opener.current);
    opener.current = isActive || !isEnabled ? null : pressed;
  }, [isActive, isEnabled]);
}

/**
 * Props of a button that Tab skips in browsers, because arrow keys or a text field lead to the same.
 * Android's keyboards and switches can only press what is focusable.
 */
export const skippedByTab: Pick<ViewProps, 'tabIndex'> = {};
