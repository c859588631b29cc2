import type { Subscription } from '#/lib/Subscription';

/** The keyboard on the screen; a browser tells nothing of it. */
export interface KeyboardFacility {
  dismiss(): void;
  /** Hears its height. */
  onShow(listener: (height: number) => void): Subscription;
  onHide(listener: () => void): Subscription;
}
