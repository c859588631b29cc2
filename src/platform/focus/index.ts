import { AccessibilityInfo, type View } from 'react-native';

/** Where a screen reader reads on, and where a keyboard acts. */
export const focus = {
  moveTo(view: View | null): void {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
};
