import type { Subscription } from '#/lib/Subscription';

/** True when the press has had its effect and nobody else is to be asked. */
export type BackPressHandler = () => boolean;

/** The phone's back press. In a browser that is the back button, and Escape on a keyboard. */
export interface BackPress {
  /** The newest handler is asked first. */
  addListener(handler: BackPressHandler): Subscription;
  /** Asked before all others: for what lies above the whole application. */
  addTopListener(handler: BackPressHandler): Subscription;
  /** What the press does when no handler wants it; without an effect the application is left. */
  setDefault(handler: BackPressHandler): void;
}
