import { type OrientationFacility, Orientations } from './types';

/** A page has no say in how it is held, but hears when a phone or tablet is turned. */
export const orientation: OrientationFacility = {
  read: async () => Orientations.UNKNOWN,
  addListener: listener => {
    const aborter = new AbortController();
    const { orientation: held } = window.screen;
    const onTurn = () =>
      listener(
        held.type.startsWith('landscape') ? Orientations.LANDSCAPE_LEFT : Orientations.PORTRAIT,
      );
    // Older browsers don't tell.
    held?.addEventListener('change', onTurn, { signal: aborter.signal });
    return { remove: () => aborter.abort() };
  },
  lock: () => {},
  unlock: () => {},
};
