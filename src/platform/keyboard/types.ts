import type { Subscription } from '#/platform/navigation/types';

/** The keyboard on the screen; a browser tells nothing of it. */
export interface KeyboardFacility {
  dismiss(): void;
  /** An iPhone tells it as the keyboard starts to come, Android once it is there; with its height. */
  onShow(listener: (height: number) => void): Subscription;
  onHide(listener: () => void): Subscription;
}
