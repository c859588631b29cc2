import type { LoadFacebook } from './types';

/** The SDK is native only. */
export const loadFacebook: LoadFacebook = async () => undefined;
