import type { View } from 'react-native';

export const focus = {
  moveTo(view: View | null): void {
    // Whoever is typing already stays where they are.
    if (document.activeElement?.matches('input, textarea')) return;
    (view as (View & HTMLElement) | null)?.focus({ preventScroll: true });
  },
};
