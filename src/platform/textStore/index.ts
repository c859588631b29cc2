import { createTextMemory } from './createTextMemory';

/** A phone keeps nothing at once, so these texts last as long as the process. */
export const textStore = createTextMemory();
