import type { LoadGoogleSignIn } from './types';

/** The SDK is native only. */
export const loadGoogleSignIn: LoadGoogleSignIn = async () => undefined;
