import type { Cast } from './types';

/** Browsers cast from their own menu. */
export const cast: Cast = {};
