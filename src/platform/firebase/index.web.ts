import type { LoadFirebase } from './types';

/** The SDK is native only. */
export const loadFirebase: LoadFirebase = async () => undefined;
