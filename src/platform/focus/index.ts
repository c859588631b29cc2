import { AccessibilityInfo, type ViewInstance } from 'react-native';

/** Screen reader and keyboard focus. */
export const focus = {
  moveTo(view: ViewInstance | null): void {
    if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  },
};
