/** Event names used by the web analytics products. The app's own names are in events.ts. */

export const MediaEvents = {
  FULLSCREEN_ON: 'full_screen_click_on',
  FULLSCREEN_OFF: 'full_screen_click_off',
  VIDEO_PLAYBACK_ERROR: 'video_playback_error',
} as const;

export const SignUpEvents = {
  SIGN_UP_DETAILS_ENTERED: 'sign_up_details_entered',
  SIGN_UP_FUNNEL: 'sign_up_funnel',
  SIGN_UP_COMPLETED: 'sign_up_completed',
  SIGN_UP_STARTED: 'sign_up_started',
  TERMS_OF_USE: 'terms_of_use',
} as const;

export const NavigationEvents = {
  GENERAL: 'navigation_general',
  SIGN_UP: 'navigation_signup',
} as const;

export const SearchEvents = {
  QUERY: 'search',
  CLICK: 'search_results_click',
} as const;

export const UserEvents = {
  LOGIN: 'User Login',
  LOGOUT: 'user_logout',
  GUEST: 'user_guest',
} as const;

/** Events that are forwarded unchanged, and whether their payload is included. */
export const SUPPORTED_EVENTS: Record<string, { usePayload: boolean }> = {
  search_results: { usePayload: false },
  video_load: { usePayload: false },
};
