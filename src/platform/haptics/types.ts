/** Haptic feedback; a no-op on devices without it. */
export interface Haptics {
  notification(kind: 'success' | 'warning' | 'error'): void;
  impact(strength: 'light' | 'medium' | 'heavy'): void;
  selection(): void;
}
