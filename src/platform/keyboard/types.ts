import type { Subscription } from '#/lib/Subscription';

/** The on-screen keyboard; browsers emit no events for it. */
export interface KeyboardModule {
  dismiss(): void;
  /** The listener receives the keyboard height. */
  onShow(listener: (height: number) => void): Subscription;
  onHide(listener: () => void): Subscription;
}
