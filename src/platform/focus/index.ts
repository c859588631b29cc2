import { AccessibilityInfo, type View } from 'react-native';

/** Screen reader and keyboard focus. */
export const focus = {
  moveTo(view: View | null): void {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
};
