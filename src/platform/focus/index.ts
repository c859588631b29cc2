import { AccessibilityInfo, type ViewInstance, type ViewProps } from 'react-native';

/** Screen reader and keyboard focus. */
export const focus = {
  moveTo(view: ViewInstance | null): void {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
};

/**
 * Props of a button that Tab skips in browsers, because arrow keys or a text field lead to the same.
 * Android's keyboards and switches can only press what is focusable.
 */
export const skippedByTab: Pick<ViewProps, 'tabIndex'> = {};
