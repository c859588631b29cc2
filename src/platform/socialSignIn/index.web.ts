import type { SocialSignIn } from './types';

/** A browser has no sign-in services of its own. */
export const socialSignIn: SocialSignIn = {};
