import { type OrientationFacility, Orientations } from './types';

/** A page has no say in how it is held. */
export const orientation: OrientationFacility = {
  read: async () => Orientations.UNKNOWN,
  addListener: () => ({ remove: () => {} }),
  lock: () => {},
  unlock: () => {},
};
