import type { Subscription } from '#/lib/Subscription';

/** Returns true if it handled the press, which stops propagation. */
export type BackPressHandler = () => boolean;

/** The hardware back press. In a browser: the back button or the Escape key. */
export interface BackPress {
  /** The newest handler is called first. */
  addListener(handler: BackPressHandler): Subscription;
  /** Called before all other handlers; for UI that covers the whole app. */
  addTopListener(handler: BackPressHandler): Subscription;
  /** Runs when no handler consumes the press; if it returns false, the app exits. */
  setDefault(handler: BackPressHandler): void;
}
