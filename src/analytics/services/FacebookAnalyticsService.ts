/*
 * Forwards events to Facebook's `AppEventsLogger` with snake-case names and flattened parameters,
 * and keeps the logger's user id in step with `serviceUserId`. Each SDK call is optional, so the
 * service does nothing visible when the logger is missing.
 */
import { toSnakeCase } from '#/lib/toSnakeCase';
import { DynamicModules } from '../DynamicModules';
import { SignupEvents } from '../events';
import {
  type AnalyticsData,
  type AnalyticsService,
  AnalyticsServiceName,
  type AnalyticsUser,
} from '../types';
import { toFlatParameters } from './toFlatParameters';

export const FacebookAppEvents = {
  EVENT_NAME_COMPLETED_REGISTRATION: 'EVENT_NAME_COMPLETED_REGISTRATION',
  EVENT_PARAM_REGISTRATION_METHOD: 'EVENT_PARAM_REGISTRATION_METHOD',
} as const;

export class FacebookAnalyticsService implements AnalyticsService {
  readonly serviceName = AnalyticsServiceName.FACEBOOK;
  readonly serviceModule = DynamicModules.facebook().AppEventsLogger;
  serviceUserId: string | undefined;

  track(event: string, data?: AnalyticsData): void {
    if (!event) return;
    // A submitted sign-up form yields two events: the registration event goes out first through
    // this same method, then the form event itself follows below.
    if (event === SignupEvents.FORM_SUBMITTED) {
      this.track(FacebookAppEvents.EVENT_NAME_COMPLETED_REGISTRATION, {
        [FacebookAppEvents.EVENT_PARAM_REGISTRATION_METHOD]: 'Email',
      });
    }
    this.serviceModule?.logEvent(toSnakeCase(event), data && toFlatParameters(data));
  }

  setUser({ id }: AnalyticsUser): void {
    // Null clears the id held by the SDK; `unsetUser` gets here with an empty user.
    this.serviceModule?.setUserID(id ?? null);
    this.serviceUserId = id;
  }

  unsetUser(): void {
    this.setUser({});
  }

  /** Automatic events are off in the native projects, so only the stored user id remains. */
  close(isTrackingAllowed: boolean): void {
    if (!isTrackingAllowed) this.unsetUser();
  }
}
