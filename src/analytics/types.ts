/** Constants and types shared by the analytics facade and its services. */

export const AnalyticsUserType = {
  GUEST: 'guest',
  FREE: 'free',
  PAYING: 'paying',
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

/** The user as reported to analytics services. */
export interface AnalyticsUser {
  id?: string;
  provider?: string;
  userType?: AnalyticsUserType | null;
  profile?: { id?: string; type: AnalyticsProfileType };
  country?: string;
  environment?: string;
}

/** A backend setting that renames or disables an event. */
export interface AnalyticsEventOverride {
  name: string;
  status?: string;
  overrideName?: string | null;
}

/**
 * Adapter for a third-party analytics product. It omits the methods that the product doesn't
 * support.
 */
export interface AnalyticsService {
  readonly serviceName: AnalyticsServiceName;
  /** The current user's id in this product. */
  serviceUserId?: string;
  /** The product's SDK. Without it, every method is a no-op. */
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
  /** For products that stay loaded without consent and only pause tracking. */
  setTrackingEnabled?(isAllowed: boolean): unknown;
  /**
   * Called when the services are replaced. Removes this service's listeners and, if tracking is no
   * longer allowed, disables the SDK through its own opt-out.
   */
  close?(isTrackingAllowed: boolean): unknown;
}

export interface ServiceBuilder {
  serviceName: AnalyticsServiceName;
  isWanted(isTrackingAllowed: boolean): boolean;
  build(isTrackingAllowed: boolean): AnalyticsService;
}
