import type { LoadBatch } from './types';

/** The SDK is native only. */
export const loadBatch: LoadBatch = async () => undefined;
