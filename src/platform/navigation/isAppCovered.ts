import type { ScreenInstance } from './core/ScreenInstance';
import { host } from './index';

export const interceptsTouches = (overlay: ScreenInstance): boolean =>
  overlay.options.get().overlay?.interceptTouchOutside !== false;

/** Overlays that cover the app: sheets, pop-ups, the splash until it has faded, the large player. */
export const blockingOverlays = {
  isOpen: (): boolean => host.tree.overlays.get().some(interceptsTouches),
  /** Also notifies of other overlays. */
  subscribe: host.tree.overlays.subscribe,
};
