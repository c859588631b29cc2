import { type OrientationModule, Orientations } from './types';

/** Web can't lock the orientation, but can listen for rotation on a phone or tablet. */
export const orientation: OrientationModule = {
  read: async () => Orientations.UNKNOWN,
  addListener: listener => {
    const aborter = new AbortController();
    const { orientation: held } = window.screen;
    const onTurn = () =>
      listener(
        held.type.startsWith('landscape') ? Orientations.LANDSCAPE_LEFT : Orientations.PORTRAIT,
      );
    // Older browsers lack `screen.orientation`.
    held?.addEventListener('change', onTurn, { signal: aborter.signal });
    return { remove: () => aborter.abort() };
  },
  lock: () => {},
  unlock: () => {},
};
