import { createTextMemory } from './createTextMemory';

/** Native has no synchronous storage, so these values are in memory only. */
export const textStore = createTextMemory();
