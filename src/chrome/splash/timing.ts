/** Milliseconds. Whoever raises the splash over a running application waits until it covers it. */
export const SPLASH_FADE_IN_DURATION = 300;
export const SPLASH_FADE_OUT_DURATION = 300;
