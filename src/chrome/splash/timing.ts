/** Milliseconds. Callers that show the splash over the running app wait until it has faded in. */
export const SPLASH_FADE_IN_DURATION = 300;
export const SPLASH_FADE_OUT_DURATION = 300;
