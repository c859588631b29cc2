import type { PressableProps, ViewInstance, ViewProps } from 'react-native';

export const focus = {
  moveTo(view: ViewInstance | null): void {
    // Doesn't steal focus from a text input.
    if (document.activeElement?.matches('input, textarea')) return;
    (view as (ViewInstance & HTMLElement) | null)?.focus({ preventScroll: true });
  },
  /** Browsers know the focused element. */
  track: (onPress: PressableProps['onPress']) => onPress,
};

export const skippedByTab: Pick<ViewProps, 'tabIndex'> = { tabIndex: -1 };
