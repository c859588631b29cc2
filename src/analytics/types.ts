/** Words and records that the analytics facade shares with its services. */

export const AnalyticsUserType = {
  GUEST: 'guest',
  FREE: 'free',
  EXTERNAL: 'external',
} as const;
export type AnalyticsUserType = (typeof AnalyticsUserType)[keyof typeof AnalyticsUserType];

export const AnalyticsProfileType = {
  ADULT: 'adult',
  CHILD: 'child',
} as const;
export type AnalyticsProfileType = (typeof AnalyticsProfileType)[keyof typeof AnalyticsProfileType];

export const ANALYTICS_USER_TYPES = {
  Anonymous: 'anonymous',
  Registered: 'registered',
} as const;

export const ANALYTICS_ENVIRONEMNTS = {
  Development: 'dev',
  Staging: 'stg',
  Production: 'prod',
} as const;

export const AnalyticsServiceName = {
  ADJUST: 'ADJUST',
  AMPLITUDE: 'AMPLITUDE',
  APPSFLYER: 'APPSFLYER',
  FACEBOOK: 'FACEBOOK',
  FIREBASE: 'FIREBASE',
  MIXPANEL: 'MIXPANEL',
  SENTRY: 'SENTRY',
  MPARTICLE: 'MPARTICLE',
} as const;
export type AnalyticsServiceName = (typeof AnalyticsServiceName)[keyof typeof AnalyticsServiceName];

export type AnalyticsData = Record<string, unknown>;

/** The user as analytics services know them. */
export interface AnalyticsUser {
  id?: string;
  provider?: string;
  userType?: AnalyticsUserType | null;
  profile?: { id?: string; type: AnalyticsProfileType };
  country?: string;
}

/** Gives one event another name, or switches it off; the web service decides. */
export interface AnalyticsEventOverride {
  name: string;
  status?: string;
  overrideName?: string | null;
}

/** One outside analytics product. What a product has no use for, its service leaves out. */
export interface AnalyticsService {
  readonly serviceName: AnalyticsServiceName;
  /** The id under which the product knows the current user. */
  serviceUserId?: string;
  /** The product's SDK; without it every operation does nothing. */
  serviceModule?: unknown;
  track(event: string, data?: AnalyticsData): unknown;
  setUser(user: AnalyticsUser): unknown;
  unsetUser(): unknown;
  setGuestUser?(id: string): unknown;
  setInternalCampaign?(impressionId: string): unknown;
  signUpCompleted?(data?: AnalyticsData): unknown;
  signUpDetailsEntered?(): unknown;
  signUpStarted?(): unknown;
  trackFullScreenClick?(data?: AnalyticsData): unknown;
  trackGeneralNavigation?(data?: AnalyticsData): unknown;
  trackPlaybackError?(data?: AnalyticsData): unknown;
  trackSearch?(query: string): unknown;
  trackSearchResultsClick?(data?: AnalyticsData): unknown;
  /** For a product that stays in use without consent and only pauses. */
  setTrackingEnabled?(isAllowed: boolean): unknown;
  /**
   * Another set of services takes over. Ends every listener that this one registered and, when
   * tracking is no longer allowed, switches the SDK off by its own switch.
   */
  close?(isTrackingAllowed: boolean): unknown;
}
