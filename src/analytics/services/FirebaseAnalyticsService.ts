/*
 * Sends events to Firebase Analytics under names it accepts, and sets the user id and sign-in
 * provider. `track` filters first, then renames, converts to snake case and shortens. The methods
 * return the SDK's promises, so failures reach the caller.
 */
import { toSnakeCase } from '#/lib/toSnakeCase';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { DynamicModules } from '../DynamicModules';
import { AppEvents, LoginEvents } from '../events';
import {
  type AnalyticsData,
  type AnalyticsService,
  AnalyticsServiceName,
  type AnalyticsUser,
} from '../types';

/**
 * Firebase's limit for the length of an event name.
 */
const MAX_NAME_LENGTH = 40;

const RENAMED_EVENTS = new Map<string, string>([
  [LoginEvents.FORGOTTEN_PASSWORD, 'forgotten_password_click'],
  [LoginEvents.FORGOTTEN_PASSWORD_SUBMITTED, 'forgotten_password_submitted'],
  [LoginEvents.FORGOTTEN_PASSWORD_ERROR, 'forgotten_password_error'],
]);

/** Events that are tracked for mParticle alone. */
export const FIREBASE_EVENTS_IGNORE_LIST: string[] = [AppEvents.SESSION_START];

export class FirebaseAnalyticsService implements AnalyticsService {
  readonly serviceName = AnalyticsServiceName.FIREBASE;
  readonly serviceModule = DynamicModules.firebase().analytics;
  serviceUserId: string | undefined;

  async track(event: string, data?: AnalyticsData): Promise<void> {
    // The list counts only while mParticle is enabled; otherwise its events go to Firebase like
    // the rest.
    const isIgnored =
      SupportedFeatures.dynamic.enableMParticle && FIREBASE_EVENTS_IGNORE_LIST.includes(event);
    if (!event || isIgnored) return;
    // The rename looks up the original name, so it comes first. Cutting comes last, because added
    // underscores can lengthen the name.
    const name = toSnakeCase(RENAMED_EVENTS.get(event) ?? event).slice(0, MAX_NAME_LENGTH);
    await this.serviceModule?.logEvent(name, data);
  }

  async setUser({ id, provider }: AnalyticsUser): Promise<void> {
    // Set before the awaited calls, so it is current even while they are pending or if they fail.
    this.serviceUserId = id;
    // Missing values are written as null and an empty string, which overwrites what the previous
    // user left.
    await Promise.all([
      this.serviceModule?.setUserId(id ?? null),
      this.serviceModule?.setUserProperty('provider', provider ?? ''),
    ]);
  }

  unsetUser(): Promise<void> {
    return this.setUser({});
  }

  /** Covers the SDK's automatic events too. It is off at first launch (firebase.json) and persists. */
  async setTrackingEnabled(isAllowed: boolean): Promise<void> {
    await this.serviceModule?.setAnalyticsCollectionEnabled(isAllowed);
  }
}
