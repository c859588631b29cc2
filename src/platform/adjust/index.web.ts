import type { LoadAdjust } from './types';

/** The SDK is native only. */
export const loadAdjust: LoadAdjust = async () => undefined;
