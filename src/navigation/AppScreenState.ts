/**
 * Names the top-level states the app can be in; the type of the same name is the union of these
 * strings.
 */
export const AppScreenState = {
  SPLASH_ROOT: 'SPLASH_ROOT',
  THEME_SETUP: 'THEME_SETUP',
  OFFLINE: 'OFFLINE',
  UPGRADE: 'UPGRADE',
  GUEST: 'GUEST',
  LOGIN: 'LOGIN',
  ADOBE_PROVIDER_PROMPT: 'ADOBE_PROVIDER_PROMPT',
  USER_PROFILE_INIT: 'USER_PROFILE_INIT',
  USER_PROFILE_SELECT: 'USER_PROFILE_SELECT',
  APP: 'APP',
} as const;

export type AppScreenState = (typeof AppScreenState)[keyof typeof AppScreenState];
