import type { ScreenInstance } from './core/ScreenInstance';
import { host } from './index';

export const interceptsTouches = (overlay: ScreenInstance): boolean =>
  overlay.options.get().overlay?.interceptTouchOutside !== false;

/** Whether a form, sheet, pop-up, the splash or the large player is in front of the app. */
export const isAppCovered = (): boolean =>
  host.tree.modals.get().modals.length > 0 || host.tree.overlays.get().some(interceptsTouches);
