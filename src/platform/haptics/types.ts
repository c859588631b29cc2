/** Short taps that the hand feels; silent where the device has none. */
export interface Haptics {
  notification(kind: 'success' | 'warning' | 'error'): void;
  impact(strength: 'light' | 'medium' | 'heavy'): void;
  selection(): void;
}
