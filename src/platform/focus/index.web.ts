import type { View } from 'react-native';

export const focus = {
  moveTo(view: View | null): void {
    // Doesn't steal focus from a text input.
    if (document.activeElement?.matches('input, textarea')) return;
    (view as (View & HTMLElement) | null)?.focus({ preventScroll: true });
  },
};
