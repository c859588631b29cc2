import type { SocialSignIn } from './types';

/** Web has no native sign-in providers. */
export const socialSignIn: SocialSignIn = {};
