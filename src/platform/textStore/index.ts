import { createMemoryTextStore } from './createMemoryTextStore';

/** Native has no synchronous storage, so these values are in memory only. */
export const textStore = createMemoryTextStore();
