import type { LoadOneTrust } from './types';

/** The SDK is native only. */
export const loadOneTrust: LoadOneTrust = async () => undefined;
