import type { Subscription } from '#/platform/navigation/types';

export type KeyboardEventName =
  'keyboardWillShow' | 'keyboardWillHide' | 'keyboardDidShow' | 'keyboardDidHide';

export interface KeyboardFacility {
  dismiss(): void;
  /** Android tells only the "did" events, a browser none. */
  addListener(event: KeyboardEventName, listener: (height: number) => void): Subscription;
}
